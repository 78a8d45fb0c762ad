namespace Wendlow;

/// Celebrates a city in which everybody is happy. It goes at a click, or by itself.
public sealed class CityCelebrationViewController : ManagedViewController<CityCelebrationView>
{
    /// Milliseconds: until all is there, and from then to the end.
    const int Opening = 1500, Staying = 4000;

    CityConfig _city = null!;
    CityConfig? _next;

    public CityCelebrationViewController() => ViewLoader = ViewLoader.Template(() => new CityCelebrationView());

    public void Init(CityConfig city, CityConfig? next)
    {
        _city = city;
        _next = next;
    }

    public override void InitView(CityCelebrationView view) => view.Init(_city, _next);

    protected override async Task InternalPush(FlowStack stack, CityCelebrationView view, CancellationToken token)
    {
        CompletedExplosions.Celebrate(withFanfare: false, delay: 200);
        // Whoever is still clicking on the prices shall not miss it.
        await Game.Delay(Opening, token);
        CompletedExplosions.Celebrate(withFanfare: true);
        await RunActions(actions =>
        {
            actions.Add(ActionNames.Close, view.ContinueButton.OnClickAsync, Close);
            actions.Add(new FlowAction(end => Game.Delay(Staying, end), Close));
        });
    }
}
