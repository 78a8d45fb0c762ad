namespace Wendlow;

/// The buttons at the edges of the board.
partial class HomeViewTabViewController
{
    readonly List<Func<HUDButton>> _doors = [];

    IEnumerable<HUDButton> Doors => View.LeftHUD.Children.OfType<HUDButton>();

    /// A feature's way in: a button at the edge of the board, which opens its `ViewController`.
    public void AddDoor(Func<HUDButton> make) => _doors.Add(make);

    void FillColumns()
    {
        foreach (var make in _doors.Skip(Doors.Count()))
            View.LeftHUD.Add(make());
        foreach (var door in Doors)
        {
            door.Init(_economy);
            door.UpdateNotification();
        }
    }

    void AddColumnActions(FlowStack stack, ForceableFlowActions actions)
    {
        foreach (var door in Doors)
            if (door.ViewController is IViewController screen)
                actions.Add(door.GetType().Name, door.Button.OnClickAsync, async () =>
                {
                    await stack.Push(screen);
                    door.UpdateNotification();
                });
    }
}
