package com.corvane.pagefiles

import android.app.DownloadManager
import android.content.ContentValues
import android.content.Context
import android.net.Uri
import android.os.Build
import android.os.Environment
import android.provider.MediaStore
import android.util.Base64
import android.webkit.CookieManager
import expo.modules.kotlin.exception.Exceptions
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition
import java.io.File
import java.io.IOException

/** Saves files of web pages where the phone keeps what was downloaded. */
class PageFilesModule : Module() {
  private val context: Context
    get() = appContext.reactContext ?: throw Exceptions.ReactContextLost()

  override fun definition() = ModuleDefinition {
    Name("PageFiles")

    // The phone goes on with it after the app has ended, and tells by a notification what became of it.
    AsyncFunction("download") { url: String, name: String, type: String, userAgent: String ->
      val request = DownloadManager.Request(Uri.parse(url))
        .setTitle(name)
        .setMimeType(type)
        .setNotificationVisibility(DownloadManager.Request.VISIBILITY_VISIBLE_NOTIFY_COMPLETED)
        .setDestinationInExternalPublicDir(Environment.DIRECTORY_DOWNLOADS, name)
        .addRequestHeader("User-Agent", userAgent)
      CookieManager.getInstance().getCookie(url)?.let { request.addRequestHeader("Cookie", it) }
      context.getSystemService(DownloadManager::class.java).enqueue(request)
    }

    AsyncFunction("write") { name: String, type: String, content: String ->
      write(name, type, Base64.decode(content, Base64.DEFAULT))
    }
  }

  private fun write(name: String, type: String, bytes: ByteArray) {
    if (Build.VERSION.SDK_INT < Build.VERSION_CODES.Q) {
      val folder = Environment.getExternalStoragePublicDirectory(Environment.DIRECTORY_DOWNLOADS)
      // An earlier file may have the same name.
      File(folder, "${System.currentTimeMillis()}-$name").writeBytes(bytes)
      return
    }
    val entry = ContentValues().apply {
      put(MediaStore.Downloads.DISPLAY_NAME, name)
      put(MediaStore.Downloads.MIME_TYPE, type)
    }
    val files = context.contentResolver
    val place = files.insert(MediaStore.Downloads.EXTERNAL_CONTENT_URI, entry) ?: throw IOException("No place")
    try {
      files.openOutputStream(place)!!.use { it.write(bytes) }
    } catch (error: IOException) {
      files.delete(place, null, null)
      throw error
    }
  }
}
