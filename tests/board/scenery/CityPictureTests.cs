/*
 * Drags and pinches a city picture that is larger than the window is wide, and checks how far it
 * slides and scales. Both controllers work on the same `Image` and are given it before the first
 * step.
 */
using Wendlow;

namespace Tests.Board;

public sealed class CityPictureTests : IDisposable
{
    readonly GameLoop _loop = new();
    readonly Image _picture = new() { Solid = false, Anchor = Anchor.Center, Size = new(1480, 1000) };
    readonly CityDragController _drag = new();
    readonly CityPinchController _pinch = new();

    public CityPictureTests()
    {
        _loop.Interface.Fit(new(540, 960));
        Scene.Current.Add(new Node2D { Children = [_picture, _drag, _pinch] });
        _drag.SetDragObject(_picture);
        _pinch.SetPinchObject(_picture);
        _loop.Step();
    }

    public void Dispose() => _loop.Dispose();

    /// <summary>
    /// The drag is 600 long both ways, but the picture stops at 200 to the side, (1480 - 1080) / 2,
    /// and does not move in height, where nothing reaches beyond the window.
    /// </summary>
    [Theory]
    [InlineData(true, 200)]
    [InlineData(false, 0)]
    public void The_picture_slides_as_far_as_it_reaches_beyond_the_window(bool canDrag, float reached)
    {
        _drag.CanDrag = canDrag;
        new Player(_loop).Drag(new(-300, -300), new(300, 300));
        Assert.InRange(Vector2.Distance(new(reached, 0), _picture.Shift), 0, 0.01f);
    }

    [Theory]
    [InlineData(150, 1.5f)]
    [InlineData(200, 1)] // Twice its size is the limit, and a pinch that reaches it changes nothing.
    public void A_pinch_scales_it_short_of_the_limits_and_can_be_undone(float spread, float scale)
    {
        // The fingers' distance at the start, 100, is the measure: moving to 150 gives 1.5.
        _pinch.Pinch(new(0, TouchPhase.Began, default, default), new(1, TouchPhase.Began, new(100, 0), default));
        _pinch.Pinch(new(0, TouchPhase.Moved, default, default), new(1, TouchPhase.Moved, new(spread, 0), default));
        Assert.Equal(scale, _picture.Scale.X);

        _pinch.DefaultZoom();
        _loop.Run(() => Game.Seconds(0.5f));
        Assert.Equal(Vector2.One, _picture.Scale);
    }
}
