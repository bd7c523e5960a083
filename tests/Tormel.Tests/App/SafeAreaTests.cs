using System.Numerics;
using Tormel.Engine.Maths;
using Tormel.Game.Base.Ui.SafeArea;
using Xunit;

namespace Tormel.Tests.App;

public class SafeAreaTests
{
    [Theory]
    [InlineData(100, 50, 100, 2040, 127.5, 85)]
    [InlineData(0, 0, 0, 1920, 0, 100)]
    [InlineData(300, 0, 300, 2160, 270, 90)]
    [InlineData(301, 0, 0, 1920, 0, 100)]
    public void The_interface_grows_by_what_a_notch_takes(
        int top,
        int bottom,
        int topInset,
        float canvas,
        float border,
        int hundredPixels
    )
    {
        using var host = GameHost.Start();
        var app = Contexts.sharedInstance.app;
        SafeAreaUtil.Set(
            app,
            new(1080, 2400),
            new Rect(0, bottom, 1080, 2400 - top - bottom),
            new(1080, 1920)
        );
        Assert.Equal(topInset, app.safeArea.Top);
        Assert.Equal(bottom, app.safeArea.Bottom);
        Assert.Equal(new Vector2(1080, canvas), app.safeAreaFactor.RequiredCanvasSize);
        Assert.Equal(new Vector2(0, border), app.safeAreaFactor.BorderCanvasSize);
        Assert.Equal(hundredPixels, SafeAreaUtil.CalculatePhysicalHeight(100));
    }
}
