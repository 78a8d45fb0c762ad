namespace Wendlow;

/// Celebrates a city in which everybody is happy. It waits for her click, since that may take her to the next city.
public sealed class LocalsCelebrationViewController : ManagedViewController<LocalsCelebrationView>
{
    /// Seconds until all is there.
    const float Opening = 2.6f;

    CityConfig _city = null!;
    CityConfig? _next;
    bool _fliesOn;

    public LocalsCelebrationViewController() => ViewLoader = ViewLoader.Template(() => new LocalsCelebrationView());

    public void Init(CityConfig city, CityConfig? next, bool fliesOn)
    {
        _city = city;
        _next = next;
        _fliesOn = fliesOn;
    }

    public override void InitView(LocalsCelebrationView view) => view.Init(_city, _next, _fliesOn);

    public override async Task InternalPush(FlowStack stack, LocalsCelebrationView view, CancellationToken token)
    {
        CompletedExplosions.Celebrate(withFanfare: false, delay: 200);
        // Whoever is still clicking on the prices shall not miss it.
        using (Flow.HoldBackKey())
            await Game.Seconds(Opening, token);
        CompletedExplosions.Celebrate(withFanfare: true);
        await RunActions(actions => actions.Add(ActionNames.Close, view.ContinueButton.OnClickAsync, Close));
    }
}
