namespace Vistrel;

/// A button for each door. The screen behind it opens over whatever is open.
public sealed class DoorsDevMenuTab : DevMenuTabController
{
    public DoorsDevMenuTab() => Name = "Screens";

    public Func<IEnumerable<DevDoor>> Doors { get; set; } = () => [];
    public FlowStackHandle Screens { get; set; } = new();

    public override List<DevMenuItem> CreateContent() =>
    [
        new DevMenuLayoutItem(DevMenuLayoutItem.LayoutType.Grid,
            [.. Doors().OrderBy(door => door.Title).Select(door => new DevMenuButtonItem(() => Open(door).Forget(), door.Title))]),
    ];

    async Task Open(DevDoor door)
    {
        // Behind the splash there is no game to open it in.
        if (Screens.FlowStack is not { RootViewController: not null } stack)
            return;
        Scene.First<DevMenuWindow>()?.Hide(default).Forget();
        await door.Open(stack);
    }
}
