using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran.Tests;

public class WidgetTests : ScreenTest
{
    readonly Canvas canvas = new("test");
    readonly List<string> told = [];

    public WidgetTests() => stage.Scene.Add(canvas);

    [Theory]
    [InlineData(true, 10, 0, 10)]
    [InlineData(false, 10, 0.5f, 5)]
    [InlineData(true, 0, 0, 0)]
    public void A_countdown_ends_once_and_cannot_be_begun_again_meanwhile(bool fills, float total, float firstPart, float seconds)
    {
        var bar = new FillBar(Style.Blue);
        var countdown = new CountDownProgress { m_ProgressBar = bar, INCREASE = fills, OnCountDownFinish = () => told.Add("ready") };
        bar.Add(countdown);
        canvas.Add(bar);
        countdown.StartCountDown(total, percentStart: 0.5f);
        countdown.StartCountDown(99);
        Assert.Equal((firstPart, false), (bar.Part, countdown.CAN_USE));
        Wait(seconds - 0.1f);
        Assert.Empty(told);
        Wait(0.3f);
        Assert.Equal(["ready"], told);
        Assert.Equal((fills ? 1 : 0, true), (bar.Part, countdown.CAN_USE));
    }
}
