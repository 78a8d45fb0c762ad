namespace Wendlow;

/// Lets the button of the map fly back to its place. It cannot be cut short.
public sealed class MoveBackWorldmapButtonOnboardingStep : ISequenceStep
{
    const float Flight = 0.7f;

    public ViewLoader ButtonViewLoader { get; init; } = TravelButtonView.Loader();
    public CurveMoveTweener MoveTweener { get; init; } = new() { MoveYCurve = Ease.InSine };

    public Task Run(CancellationToken token)
    {
        var button = ButtonViewLoader.GetView<FeatureHUDItemView>()!;
        var moving = button.Find<MoveBetweenTargets>(hidden: true)!;
        moving.Tween(new LocalToWorldTarget(new StaticTarget(), button), MoveTweener, Flight);
        moving.ScaleTo(1, Flight, Ease.InSine);
        return Game.Seconds(Flight, Game.RunToken);
    }
}
