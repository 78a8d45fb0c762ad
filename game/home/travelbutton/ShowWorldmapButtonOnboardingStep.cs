namespace Wendlow;

/// Lets the button of the map appear large in the middle of the screen. It cannot be cut short.
public sealed class ShowWorldmapButtonOnboardingStep : ISequenceStep
{
    const float Showing = 1;

    public ViewLoader ButtonViewLoader { get; init; } = TravelButtonView.Loader();
    public ViewLoader ScreenCenterViewLoader { get; init; } = new FindInSceneWithTagViewLoader(ViewLoader.ScreensTag);

    public Task Run(CancellationToken token)
    {
        var button = ButtonViewLoader.GetView<TravelButtonView>()!;
        var moving = button.Find<MoveBetweenTargets>(hidden: true)!;
        // Otherwise the button would go on following the place to which it flew the last time.
        moving.Reset();
        moving.WorldPosition = ScreenCenterViewLoader.GetView<Node>()!.WorldPosition;
        button.Play(button.AppearClip);
        return Game.Seconds(Showing, Game.RunToken);
    }
}
