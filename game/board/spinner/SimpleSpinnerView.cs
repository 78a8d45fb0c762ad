/*
 * Puts a cover, a titled ribbon and a wheel of cash on the screen, with clips that fade the whole
 * view but scale the wheel alone. `SimpleSpinnerViewController` fills and turns the wheel through
 * `Spinner`.
 */
namespace Wendlow;

/// A wheel of cash prizes before the dimmed board.
public sealed class SimpleSpinnerView : AnimationView
{
    /// It begins to leave only after a moment, so that the prize under the pointer can be read.
    const float Hold = 0.4f, Leaving = 0.2f;

    public SimpleSpinnerView(ItemVisualsHandle visuals)
    {
        // Must come before `Children`, which takes the wheel at once.
        Spinner = MakeSpinner(visuals);
        Children = [new Cover(), new Ribbon(Terms.Get("Spinner/Title")) { Anchor = Anchor.Center, Offset = new(0, 660) }, Spinner];
        ShowClip = new Clip("Show", 0.3f).Track(0, 0.2f, alpha => Alpha = alpha, 0, 1).Track(0, 0.3f, size => Spinner.Scale = new(size), 0.4f, 1, Ease.OutBack);
        // Both tracks start at 0.4 and end at 0.6 seconds; until then nothing moves.
        HideClip = new Clip("Hide", Hold + Leaving)
            .Track(Hold, Hold + Leaving, alpha => Alpha = alpha, 1, 0)
            .Track(Hold, Hold + Leaving, size => Spinner.Scale = new(size), 1, 0.4f, Ease.InBack);
    }

    public BaseItemSpinner Spinner { get; }

    /// <summary>
    /// Static, so that a wheel can be made without this view. The factory gives a new item view at
    /// each call.
    /// </summary>
    public static WheelItemSpinner MakeSpinner(ItemVisualsHandle visuals)
    {
        var ring = new SpinWheelAreaBackground { Radius = 420, InnerRadius = 100, TopVerts = 12, Colors = [Hues.Event, Hues.Play, Hues.Info, Hues.Mythic] };
        var spinner = new WheelItemSpinner(ring, () => new SpinWheelEconomyItemView(visuals, iconSize: 104, textSize: 68))
        {
            PositionAlpha = 0.56f,
            Flapper = new(),
        };
        spinner.Add(new WheelRim.Hub(ring) { Children = [new Image(Icons.Cash) { Solid = false, Anchor = Anchor.Center, Size = new(100) }] });
        return spinner;
    }
}
