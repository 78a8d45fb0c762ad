namespace Wendlow;

/// The home screen's place over the board.
public sealed class HomeViewTabViewController : TabController<HomeTabView>
{
    readonly List<Func<HUDButton>> _doors = [];

    public HomeViewController Home { get; set; } = null!;

    /// A feature's way in: a button at the edge of the board, which opens its `ViewController`.
    public void AddDoor(Func<HUDButton> make) => _doors.Add(make);

    public override void InitView(HomeTabView view)
    {
        view.MapButton.Badge.SetNotification(Wallet.Economy.AmountOf(Home.Items.TravelTicket));
        foreach (var make in _doors.Skip(view.Doors.Count()))
            view.AddDoor(make());
        foreach (var door in view.Doors)
        {
            door.Init(Wallet.Economy);
            door.UpdateNotification();
        }
    }

    public override void AddActions(FlowStack stack, IClosableViewController containingController, ForceableFlowActions actions, CancellationToken token)
    {
        Home.UpdateFeatures();
        actions.Add(ActionNames.RollDice, View.RollDiceButton.LongPress.OnPointerDownAsync, () => Home.PlayRound(token));
        actions.Add("WorldMap", View.MapButton.OnClickAsync, () => Home.OpenWorldMap());
        foreach (var door in View.Doors)
            if (door.ViewController is IViewController screen)
                actions.Add(door.GetType().Name, door.Button.OnClickAsync, async () =>
                {
                    await stack.Push(screen);
                    door.UpdateNotification();
                });
    }
}
