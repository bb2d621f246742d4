package com.tiksabank.foreignpages

import android.webkit.CookieManager
import android.webkit.WebStorage
import expo.modules.kotlin.functions.Queues
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition

class ForeignPagesModule : Module() {
  override fun definition() = ModuleDefinition {
    Name("ForeignPages")

    AsyncFunction("forget") {
      val cookies = CookieManager.getInstance()
      // At once on the disk too: whoever gives the phone away closes the app next.
      cookies.removeAllCookies { cookies.flush() }
      WebStorage.getInstance().deleteAllData()
    }.runOnQueue(Queues.MAIN)
  }
}
