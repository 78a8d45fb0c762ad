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

    /// The throw that leads to the next empty tile, where nobody asks anything.
    private protected static int QuietThrow => BoardController.GetAmountToMoveForTileWithType(BoardGameTileType.Empty);

    private protected static void SetBalance(IItemFactory type, int amount) => Wallet.Economy.AddItem(type.Create(amount - Wallet.Economy.AmountOf(type)));

    /// Only whole thousands: 1999 points bring 1000.
    private protected static void EarnPoints(int points) => Wallet.Economy.AddItem(Items.ThousandExperience.Create(points / 1000));

    private protected static void HelpEverybody()
    {
        foreach (var local in HomeScreen.GetCurrentCity()!.HelpCityPersonItemConfigs)
            Help(local, local.MaxAmount);
    }

    /// From now on she chooses her cities herself. The one on the table is laid out anew for it.
    private protected void SellCities()
    {
        SetRemote("PurchaseCityEnabled", "true");
        Loop.Run(() => HomeScreen.VisitCity(HomeScreen.GetCurrentCity()!));
    }

    /// A column shows only its first buttons until it is unfolded.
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

    /// When her dice have run out, the last thing she is offered is to invite friends.
    private protected void DeclineInvitation()
    {
        Player.WaitFor("Invite");
        Player.Wait(1);
        Player.Strike(Key.Escape);
    }

    /// Opens something that levels open, without celebrating them.
    private protected void Unlock(UpgradeItemConfig upgrade)
    {
        ClaimLevels();
        EarnPoints(1000);
        upgrade.AddUpgradeItemConfig(Wallet.Economy, 1);
        // Choosing a page begins the next turn of the home screen's loop, as a level does, and that shows what is new.
        Player.Tap("Board");
        Player.Wait(2);
    }
}
