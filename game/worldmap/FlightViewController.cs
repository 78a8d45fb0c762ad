namespace Wendlow;

/// Takes the player to another city: the aeroplane flies while the board is laid out there.
public sealed class FlightViewController : ManagedViewController<FlightView>
{
    CityConfig _destination = null!;
    Func<Task> _land = null!;

    public FlightViewController() => ViewLoader = ViewLoader.Template(() => new FlightView());

    public void Init(CityConfig destination, Func<Task> land) => (_destination, _land) = (destination, land);

    public override void InitView(FlightView view) => view.Init(_destination);

    protected override async Task InternalPush(FlowStack stack, FlightView view, CancellationToken token)
    {
        AudioManager.Instance.PlayAudioClip("AirPlaneLiftOff");
        await Task.WhenAll(_land(), view.Fly());
        AudioManager.Instance.PlayAudioClip("CityArrive");
        Close();
    }
}
