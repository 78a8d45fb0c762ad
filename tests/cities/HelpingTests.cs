using Tallymar;
using Tests.Startup;
using Wendlow;

namespace Tests.Cities;

public sealed class HelpingTests : WholeGame
{
    [Fact]
    public void A_path_leads_out_of_a_popup_to_the_locals_and_helps_the_one_it_means()
    {
        BeginAtHome();
        Player.Strike(Key.Escape);
        Player.WaitFor("Leaving already?");
        FlowMain.Instance.FlowStackHandle.FlowStack!.GoHome(new(ActionNames.SelectTab, Payload: "1"), new(ActionNames.HelpLocal, Payload: "2"));
        Player.WaitFor("1/15");
        Assert.Equal(1, Owned(WendlowUserDataManager.GetCurrentCityConfig().HelpCityPersonItemConfigs[2].TypeName));
        Assert.False(App.IsQuitting);
    }

    [Fact]
    public void Who_makes_everybody_happy_flies_on_and_is_found_there_again()
    {
        BeginAtHome();
        Player.Tap("City");
        Player.WaitFor("Ticket to Rome");
        var economy = EconomyManager.Instance.Economy;
        var cash = "Cash".GetItemFactory()!;
        int Cash() => economy.GetItem(cash)!.Amount;

        // 50 for the first step; 150 for the second are too many.
        Assert.Equal(100, Cash());
        Help(0);
        Assert.Equal(50, Cash());
        Player.WaitFor("1/15");
        Help(0);
        Player.Tap("Later");
        Assert.Equal(50, Cash());

        economy.AddItem(cash.Create(5 * 480 - 100));
        for (var local = 0; local < 5; local++)
            for (var step = local == 0 ? 1 : 0; step < 3; step++)
                Help(local);
        Assert.Equal((0, 1), (Cash(), "TravelTicket".GetEconomyItem()!.Amount));
        Loop.StepUntil(() => EconomyManager.Instance.ProgressionCurrencyAmount == 15 * 5, what: "the points for all help");

        Player.Tap("Fly to Rome");
        Player.WaitFor("Level 3!");
        Player.WaitFor("Roll");
        Player.Tap("City");
        Player.WaitFor("Ticket to London");
        Assert.Equal(0, "TravelTicket".GetEconomyItem()!.Amount);
        var score = WendlowUserDataManager.GetPlayerScore();
        SaveAndBegin();
        Player.Tap("City");
        Player.WaitFor("Ticket to London");
        Assert.True(WendlowManager.Cities[0].LocalsCompleted());
        Assert.Equal(score, WendlowUserDataManager.GetPlayerScore());
    }

    void Help(int local) => Player.Tap(Scene.First<HelpCityTabView>()!.BuyHelpCityItemViewPool.GetItemViews()[local].Find<PriceButton>()!);
}
