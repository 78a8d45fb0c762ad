namespace Wendlow;

partial class Assets
{
    public DeveloperAssets Developer => field ??= new(_catalogue, this);
}

/// The developer menu. It finds its tabs and doors by their kind, so a feature adds one by an entry in its own catalogue.
public sealed class DeveloperAssets(Catalogue assets, Assets all)
{
    public DevMenuViewController DevMenu => assets.Get<DevMenuViewController>();

    public ConsoleDevMenuTabController DevConsoleMenu => assets.Get<ConsoleDevMenuTabController>(it => it.Icon = Picture.Shipped("scroll"));

    public AnimConfigDevMenuTabController DevAnimationMenu => assets.Get<AnimConfigDevMenuTabController>(it => it.Icon = Icons.Film);

    public ClockDevMenuTab DevClockMenu => assets.Get<ClockDevMenuTab>(it =>
    {
        it.Name = "Clock";
        it.Icon = Icons.Time;
    });

    public DoorsDevMenuTab DevDoorsMenu => assets.Get<DoorsDevMenuTab>(it =>
    {
        it.Icon = Picture.Shipped("door");
        it.Doors = all.All<DevDoor>;
        it.Screens = all.Startup.Screens;
    });

    public DevDoor LogConsoleDoor => assets.Get<DevDoor>(it => it.To("Log console", stack => stack.Push(new LogConsoleViewController())));
}
