using Tallymar;
using Tests.Startup;
using Wendlow;

namespace Tests.Home;

/// The whole game, with short ways to the states in which the home screen has to behave.
public abstract class HomeGame(Wendlow.Server.Others? others = null) : WholeGame(others: others)
{
    private protected static HomeView View => HomeScreen.GetView();
    private protected static EconomyAssets Items => HomeScreen.Items;
    private protected static FlowStack Stack => Scene.First<FlowMain>()!.FlowStackHandle.FlowStack!;
    private protected static IBaseViewController? Top => Stack.CurrentViewController;

    /// To the next empty tile, where nobody asks anything.
    private protected static int QuietThrow => BoardController.GetAmountToMoveForTileWithType(BoardGameTileType.Empty);

    private protected static void SetBalance(IItemFactory type, int amount) => Wallet.Economy.AddItem(type.Create(amount - Wallet.Economy.AmountOf(type)));

    private protected static void EarnPoints(int points) => Wallet.Economy.AddItem(Items.ThousandExperience.Create(points / 1000));

    private protected static void HelpEverybody()
    {
        foreach (var local in HomeScreen.GetCurrentCity()!.HelpCityPersonItemConfigs)
            Help(local, local.MaxAmount);
    }

    /// In a tall window the buttons at the edges are folded away behind the first.
    private protected void TapAtEdge(HUDButton button)
    {
        var column = View.FindAll<HUDColumn>().Single(it => it.Pool.GetItemViews().Contains(button));
        if (column.ToggleButton.Shown)
        {
            Player.Tap(column.ToggleButton);
            Player.Wait(0.5f);
        }
        Player.Tap(button.Button);
    }

    /// It is the last that she is offered when her dice have run out.
    private protected void DeclineInvitation()
    {
        Player.WaitFor("Invite");
        Player.Wait(1);
        Player.Strike(Key.Escape);
    }

    /// Without the celebrations on the way.
    private protected void Unlock(UpgradeItemConfig upgrade)
    {
        ClaimLevels();
        EarnPoints(1000);
        upgrade.AddUpgradeItemConfig(Wallet.Economy, 1);
        // As after a level, the screen begins another pass.
        Player.Tap("Board");
        Player.Wait(2);
    }
}
