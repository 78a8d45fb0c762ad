namespace Wendlow;

/// Celebrates a city in which everybody is happy. It goes at a click, or by itself.
public sealed class LocalsCelebrationViewController : ManagedViewController<LocalsCelebrationView>
{
    /// Seconds: until all is there, and from then to the end.
    const float Opening = 1.5f, Staying = 4;

    CityConfig _city = null!;
    CityConfig? _next;

    public LocalsCelebrationViewController() => ViewLoader = ViewLoader.Template(() => new LocalsCelebrationView());

    public void Init(CityConfig city, CityConfig? next)
    {
        _city = city;
        _next = next;
    }

    public override void InitView(LocalsCelebrationView view) => view.Init(_city, _next);

    public override async Task InternalPush(FlowStack stack, LocalsCelebrationView view, CancellationToken token)
    {
        CompletedExplosions.Celebrate(withFanfare: false, delay: 200);
        // Whoever is still clicking on the prices shall not miss it.
        using (Flow.HoldBackKey())
            await Game.Seconds(Opening, token);
        CompletedExplosions.Celebrate(withFanfare: true);
        await RunActions(actions =>
        {
            actions.Add(ActionNames.Close, view.ContinueButton.OnClickAsync, Close);
            actions.Add(new FlowAction(end => Game.Seconds(Staying, end), Close));
        });
    }
}
