package com.tiksabank.app;

import android.graphics.Bitmap;
import android.webkit.PermissionRequest;
import com.facebook.react.BaseReactPackage;
import com.facebook.react.bridge.NativeModule;
import com.facebook.react.bridge.ReactApplicationContext;
import com.facebook.react.module.model.ReactModuleInfoProvider;
import com.facebook.react.uimanager.ViewManager;
import com.reactnativecommunity.webview.RNCWebChromeClient;
import com.reactnativecommunity.webview.RNCWebView;
import com.reactnativecommunity.webview.RNCWebViewManager;
import com.reactnativecommunity.webview.RNCWebViewWrapper;
import java.util.Collections;
import java.util.List;

/**
 * The library's web view hands the app's permissions on to any page, and saves whatever a page sends as a download. What
 * stands in ours is other people's: it neither sees nor hears, and leaves no files on the phone.
 */
public final class ClosedWebViewPackage extends BaseReactPackage {
  @Override
  public List<ViewManager> createViewManagers(ReactApplicationContext context) {
    return Collections.singletonList(new ClosedWebViewManager());
  }

  @Override
  public NativeModule getModule(String name, ReactApplicationContext context) {
    return null;
  }

  @Override
  public ReactModuleInfoProvider getReactModuleInfoProvider() {
    return Collections::emptyMap;
  }

  private static final class ClosedWebViewManager extends RNCWebViewManager {
    /** Comes after each change of the view's properties, which may have put the library's own client back. */
    @Override
    protected void onAfterUpdateTransaction(RNCWebViewWrapper view) {
      RNCWebView page = view.getWebView();
      page.setDownloadListener(null);
      if (!(page.getWebChromeClient() instanceof ClosedChromeClient)) {
        page.setWebChromeClient(new ClosedChromeClient(page));
      }
      // Only now the page begins to load.
      super.onAfterUpdateTransaction(view);
    }
  }

  private static final class ClosedChromeClient extends RNCWebChromeClient {
    ClosedChromeClient(RNCWebView page) {
      super(page);
    }

    @Override
    public void onPermissionRequest(PermissionRequest request) {
      request.deny();
    }

    /** Some versions of the system's web view fail on a video without one. */
    @Override
    public Bitmap getDefaultVideoPoster() {
      return Bitmap.createBitmap(50, 50, Bitmap.Config.ARGB_8888);
    }
  }
}
