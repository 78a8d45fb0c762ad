/*
 * Lays out the wheel screen: a cover, the spinner with the buy button on its hub, the headers and
 * corner buttons, confetti and a loading layer. Two clips bring it in and out by fading the cover
 * and the top layer while the wheel slides. FitWindow sizes the wheel and places what depends on
 * its size. The controller drives the spinner and the buttons, and announces its texts through the
 * two header methods.
 */
namespace Wendlow;

/// The great wheel, which rises from the lower edge with its button on the hub.
public sealed class FullscreenSpinWheelView : AnimationView
{
    const float Radius = 900, HubRadius = 430, Middle = -560, Rising = 0.4f, Sinking = 0.3f, Lettering = 0.6f;

    /// In a wide window there is room for so much larger a wheel, and for its header above it.
    const float Larger = 1.17f, HeaderHeight = 580, HeaderAbove = 690;

    readonly Particles _confetti = new(Bursts.Confetti) { Anchor = Anchor.Center };

    public FullscreenSpinWheelView(EconomyAssets items)
    {
        var cover = new Cover();
        var ring = new SpinWheelAreaBackground { Radius = Radius, InnerRadius = HubRadius, Colors = [Hues.Event, Hues.Info, Hues.Mythic, Hues.Info.Deep()] };
        Spinner = new(ring, () => new(items.RowVisuals, iconSize: 88, textSize: 44))
        {
            Offset = new(0, Middle),
            PositionAlpha = 0.72f,
            // Clear of the pins, or the pointer would lean towards the next prize.
            LandingRatio = 0.5f,
            Flapper = new() { PinSize = 2 },
            SpinToTargetEffect = new MultiTriggerEffect(new PlayAudioTriggerEffect("WheelStop"), new ParticleTriggerEffect(_confetti)),
        };
        // Half the rim's thickness beyond the radius is the middle of the rim, so the bulbs sit on
        // it.
        Spinner.Add(new SpinWheelLights(Radius + WheelRim.Thickness / 2 + 2, bulbs: 66)).MoveToIndex(1);
        SpinWheelItem = new(items) { Anchor = Anchor.Center, Offset = new(0, 40) };
        Spinner.Add(new WheelRim.Hub(ring) { Children = [new Emblem(SpinWheelItem), SpinWheelItem] });
        // Headers and corner buttons share one parent so that Fade can set a single alpha for them
        // all.
        var top = new Node2D { Children = [WheelText, GoldenText, new Spread { Children = [InfoButton, CloseButton] }] };
        GoldenText.SetGraphics(BigHeaderText.Golden);
        Children = [cover, Spinner, top, _confetti, LoadingContent];

        WaitForAnimations = true;
        // The fade is done after 0.2 seconds, halfway through the 0.4 that the wheel takes to
        // rise.
        ShowClip = new Clip("Show", Rising).Track(0, Rising / 2, Fade, 0, 1).Track(0, Rising, Sink, 1, 0, Ease.OutCubic);
        HideClip = new Clip("Hide", Sinking).Track(0, Sinking, Fade, 1, 0).Track(0, Sinking, Sink, 0, 1, Ease.InSine);

        void Fade(float alpha) => cover.Alpha = top.Alpha = alpha;
        // Part 1 puts the wheel 1.7 * 900 = 1530 below its place, and part 0 leaves it at rest
        // there. Shift is used so that Offset keeps the resting place.
        void Sink(float part) => Spinner.Shift = new(0, -part * 1.7f * Radius);
    }

    public TrailmoorWheelItemSpinner Spinner { get; }
    public FullscreenSpinWheelItem SpinWheelItem { get; }
    public MarkButton CloseButton { get; } = new(Mark.Close) { Anchor = Anchor.TopRight, Offset = new(-Gaps.L, -Sizes.Balances) };
    public MarkButton InfoButton { get; } = new(Mark.Help) { Anchor = Anchor.TopLeft, Offset = new(Gaps.L, -Sizes.Balances) };
    public Node2D ItemParent => Spinner.ItemParent;

    public Node2D LoadingContent { get; } = new LoadingCover();
    public BigHeaderText WheelText { get; } = Header();
    public BigHeaderText GoldenText { get; } = Header();

    public void SetAndAnimateDefaultText(string text) => Announce(WheelText, text);

    /// <summary>
    /// The plain header gives way, since both headers stand at the same offset.
    /// </summary>
    public void SetAndAnimateGoldenText(string text)
    {
        WheelText.Active = false;
        Announce(GoldenText, text);
    }

    public override Task Show(CancellationToken token)
    {
        // Hidden again at each showing, or a golden header from the last visit would still be
        // there.
        WheelText.Active = false;
        GoldenText.Active = false;
        return base.Show(token);
    }

    protected override void FitWindow()
    {
        var size = Canvas.Wide ? Larger : 1;
        Spinner.Scale = new(size);
        // The confetti starts at the top of the wheel: -560 + 900 = 340, or -560 + 1.17 * 900 =
        // 493 in a wide window.
        _confetti.Offset = new(0, Middle + size * Radius);
        WheelText.Offset = GoldenText.Offset = new(0, Canvas.Wide ? HeaderAbove : HeaderHeight);
    }

    static BigHeaderText Header() => new() { Anchor = Anchor.Center, Size = new(1000, 160), Active = false };

    static void Announce(BigHeaderText header, string text)
    {
        header.SetText(text);
        header.Active = true;
        header.Animate(Lettering);
    }

    /// Fills the hub while the button is away.
    sealed class Emblem(Node2D button) : Node2D
    {
        /// <summary>
        /// Shrinks twice as fast as the button grows: button scale 0 gives 1, 0.25 gives 0.5, and
        /// from 0.5 on it is gone. Without the lower bound of 0 the scale would turn negative and
        /// mirror the star.
        /// </summary>
        protected override void LateUpdate() => Scale = new(Math.Max(0, 1 - 2 * button.Scale.X));

        protected override void Draw(SKCanvas canvas)
        {
            canvas.Disc(Area.MidX, Area.MidY, Area.Width * 0.34f, Hues.Sand);
            canvas.Star(Area.MidX, Area.MidY, Area.Width * 0.24f, Hues.Gold);
        }
    }
}
