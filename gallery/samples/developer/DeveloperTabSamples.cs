/*
 * Shows two tabs of the developer menu, one for the economy and one for progression, each with
 * data made up on the spot. Both methods initialise their tab first, then pass its data to Opened,
 * which fills a menu once it is shown.
 */
namespace Gallery.Samples;

/// The tabs of the developer menu that change the game.
static class DeveloperTabSamples
{
    public static Node2D Economy()
    {
        var (assets, injector) = EmptyEconomy.Make();
        assets.Items.DevEconomyMenu.Init(injector);
        return Opened(assets.Items.DevEconomyMenu.GetTabData());
    }

    public static Node2D Progression()
    {
        // The numbers are what UnlockIndices returns: the coin gives 1, the fountain's position
        // among these steps, and "Arrive" gives an empty array.
        var rome = new Visit { Name = "Rome", Steps = [new Errand("Arrive"), new Errand("Find the fountain", 0), new Errand("Throw a coin", 1)] };
        var journey = new Trip { Name = "Journey", Steps = [new Errand("Pack"), rome, new Errand("Go home")] };
        var tab = new ProgressionDevMenuTabController();
        tab.Init(new OpenEndedProgressionPath(journey, ["1"], ["0"]));
        // The tree must be the last item of the content. The loop opens it and the layout items
        // directly inside it, but none deeper.
        var tree = (DevMenuLayoutItem)tab.CreateContent()[^1];
        foreach (var branch in tree.Items.OfType<DevMenuLayoutItem>().Append(tree))
            branch.IsFoldout = true;
        return Opened(tab.GetTabData());
    }

    static OnShown Opened(DevMenuTabData tab)
    {
        var menu = new DevMenuView();
        void Open()
        {
            menu.Init([tab], []);
            menu.SetContextMenuActive(false);
            menu.SetActiveTab(tab);
        }
        return new(Open) { Children = [new Card { Margins = Gaps.M }, menu] };
    }

    class Trip : InheritableProgressionScriptableObject<IProgressionStep>;

    sealed class Visit : Trip, IOpenEndedProgressionStep;

    sealed class Errand(string name, params int[] after) : IUnlockingProgressionStep
    {
        public int[] UnlockIndices() => after;

        public override string ToString() => name;
    }
}
