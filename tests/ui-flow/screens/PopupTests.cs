/*
 * Checks that an open popup adapts its card to a window that changes shape, whether it is shown or
 * hidden during the change. The yardstick is a second popup opened afresh in the new window.
 */
namespace Tests.UiFlow;

public sealed class PopupTests : IDisposable
{
    static readonly Vector2 Upright = new(540, 960), Wide = new(1422, 800);

    readonly GameLoop _loop = new();

    public void Dispose() => _loop.Dispose();

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void In_a_window_that_turned_it_is_as_large_as_if_it_had_opened_there(bool hiddenMeanwhile)
    {
        _loop.Resize(Wide);
        var popup = Open();
        var wide = popup.Card.Box;
        Turn(Upright);
        Assert.Equal(Open().Card.Box, popup.Card.Box);
        Turn(Wide);
        Assert.Equal(wide, popup.Card.Box);

        void Turn(Vector2 window)
        {
            // When hidden, the popup misses the resize and the frame after it, so it has to catch
            // up once it is active again.
            popup.Active = !hiddenMeanwhile;
            _loop.Resize(window);
            _loop.Step();
            popup.Active = true;
            _loop.Step();
        }
    }

    Popup Open()
    {
        var popup = Scene.Current.Add(new Popup("Hello") { Children = [new PushButton("Good")] });
        _loop.Step();
        return popup;
    }
}
