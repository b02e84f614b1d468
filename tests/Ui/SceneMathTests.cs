/*
 * Checks the vector helpers of MyUtils against values worked out by hand.
 */
using Microsoft.Xna.Framework;

namespace Velduran.Tests;

public class SceneMathTests
{
    /// <summary>
    /// Values of t outside 0 to 1 are clamped to the end points. At 0.5 the middle point counts
    /// half and each end a quarter, which gives (1, 1).
    /// </summary>
    [Theory]
    [InlineData(-1, 0, 0)]
    [InlineData(0.5f, 1, 1)]
    [InlineData(2, 2, 0)]
    public void A_curve_starts_and_ends_at_its_points(float t, float x, float y) =>
        Assert.Equal(new Vector2(x, y), MyUtils.Bezier(t, Vector2.Zero, new(1, 2), new(2, 0)));

    /// <summary>
    /// The angle is scaled by percent: (1, 1) lies at 45 degrees, and half of that is 22.5. A zero
    /// direction gives 0.
    /// </summary>
    [Theory]
    [InlineData(0, 1, 1, 90)]
    [InlineData(-1, 0, 1, 180)]
    [InlineData(1, 1, 0.5f, 22.5f)]
    [InlineData(0, 0, 1, 0)]
    public void A_shot_looks_where_it_flies(float x, float y, float percent, float degrees) =>
        Assert.Equal(degrees, MyUtils.LookToTarget2D(new(x, y), percent), 3);

    [Fact]
    public void Turning_is_counter_clockwise()
    {
        Vector2 turned = MyUtils.RotateVector2(new(1, 0), 90);
        Assert.Equal(0, turned.X, 5);
        Assert.Equal(1, turned.Y, 5);
    }
}
