/** Flings a list of transactions by finger, and gives the milliseconds of its ten longest frames. */
export async function fling(browser, address) {
  const page = await browser.newPage({ viewport: { width: 393, height: 852 }, hasTouch: true, isMobile: true });
  const session = await page.context().newCDPSession(page);
  await page.goto(address);
  await page.getByText("خرید از فروشگاه").first().waitFor();
  await session.send("Emulation.setCPUThrottlingRate", { rate: 4 });
  await page.evaluate(() => {
    window.frames = [];
    let last = performance.now();
    const next = (now) => {
      window.frames.push(now - last);
      last = now;
      requestAnimationFrame(next);
    };
    requestAnimationFrame(next);
  });
  for (let run = 0; run < 8; run++) {
    // With times of its own, the finger is as fast on a busy machine as on an idle one.
    let timestamp = Date.now() / 1000;
    const touch = (type, ...touchPoints) =>
      session.send("Input.dispatchTouchEvent", { type, touchPoints, timestamp: (timestamp += 0.008) });
    await touch("touchStart", { x: 200, y: 750 });
    for (let y = 720; y > 350; y -= 30) await touch("touchMove", { x: 200, y });
    await touch("touchEnd");
    await page.waitForTimeout(700);
  }
  const frames = await page.evaluate(() => window.frames);
  await page.close();
  return frames.toSorted((a, b) => b - a).slice(0, 10);
}
