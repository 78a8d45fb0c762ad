using Tallymar;
using Tests.Startup;
using Wendlow;

namespace Tests.Cities;

/// For tests that play among the locals of the first city.
public abstract class LocalsPage : WholeGame
{
    /// What the third and last step of each local costs.
    private protected const int LastStep = 280;

    private protected static HelpCityTabView Page => Scene.First<HelpCityTabView>()!;
    private protected static IReadOnlyList<HelpCityPersonItemConfig> Locals => WendlowManager.Cities[0].HelpCityPersonItemConfigs;
    private protected static IViewController? OnTop => FlowMain.Instance.FlowStackHandle.FlowStack!.CurrentViewController as IViewController;
    private protected static HomeViewController Home => (HomeViewController)FlowMain.Instance.FlowStackHandle.FlowStack!.RootViewController!;

    private protected static HelpCityBuyButtonItemView ButtonOf(int local) => Page.BuyHelpCityItemViewPool.GetItemViews()[local];

    private protected static void Give(string type, int amount) => Wallet.Economy.AddItem(type.GetItemFactory()!.Create(amount));

    /// `cash` comes on top of the 100 that a newcomer is given; `steps` are those that the locals have had before.
    private protected void BeginAmongLocals(int cash = 0, params int[] steps)
    {
        BeginAtHome();
        foreach (var (i, amount) in steps.Index())
            Help(Locals[i], amount);
        Give("Cash", cash);
        Player.Tap("City");
        Player.WaitFor("Ticket to Rome");
    }

    private protected void Help(int local) => Player.Tap(ButtonOf(local).Button!);

    private protected void Settle() => Loop.StepUntil(() => !Home.DisableTabChange, 120, "the end of the thanks");
}
