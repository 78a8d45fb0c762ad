using Tallymar;
using Wendlow;

namespace Tests.Home;

/// Counters, badges and the small screens round the home screen.
public sealed class HudPartsTests : HomeGame
{
    static HudAssets Hud => BoardController.Assets.Hud;

    [Fact]
    public void Extra_shields_and_passes_show_at_once()
    {
        BeginAtHome();
        var shields = HomeScreen.CurrencyHUD.CounterOf(Items.ShieldItemConfig)!.AmountText!;
        (Tallymar.IItemFactory Type, int Amount, string Shields, PassTierType Tier)[] steps =
        [
            (Items.NoCapShieldItemConfig, 4, "5", PassTierType.Free),
            (Items.GoldPass, 1, "5", PassTierType.Tier1),
            (Items.NoCapShieldItemConfig, 0, "1/3", PassTierType.Tier1),
            (Items.DiamondPass, 1, "1/3", PassTierType.Tier2),
        ];
        foreach (var step in steps)
        {
            SetBalance(step.Type, step.Amount);
            Player.Wait(1);
            Assert.Equal((step.Shields, step.Tier), (shields.Text, View.RollButtonView.Tier));
        }
    }

    [Fact]
    public void A_present_in_the_news_is_paid_once_and_an_unknown_line_costs_only_itself()
    {
        BeginAtHome();
        ExpectError("Moonstone");
        var news = Scene.Current.Add(new NewsItemView(Items.RowVisuals));
        news.Init(new() { Id = 1, Rewards = [new("Moonstone", 1), new("Cash", 70)] });
        Assert.Equal(("Claim", false), (news.ButtonText, news.ActionButton.Active));
        var cash = Owned("Cash");
        Loop.Run(() => Task.WhenAll(news.Claim(default), news.Claim(default)));
        news.Refresh();
        Assert.Equal((cash + 70, "Read more", true), (Owned("Cash"), news.ButtonText, news.HasReadStateChanger.CurrentState));
    }

    [Fact]
    public void The_backpack_lists_only_what_she_has_and_the_overview_closes()
    {
        BeginAtHome();
        Hud.BackpackDoor.Open(Stack).Forget();
        Player.WaitFor("Shield");
        Assert.False(Player.Sees("Travel tickets"));
        Player.Tap(Scene.First<BackpackView>()!.BackButton);
        Loop.StepUntil(() => Top == HomeScreen);

        Hud.WorldOverviewDoor.Open(Stack).Forget();
        Player.WaitFor("Paris");
        Player.Tap(Scene.First<WorldView>()!.CloseButton);
        Loop.StepUntil(() => Top == HomeScreen);
    }

    [Fact]
    public void The_backpack_has_more_columns_in_a_wide_window()
    {
        BeginAtHome();
        var backpack = Scene.Current.Add(new BackpackView(Items.RowVisuals));
        backpack.Init([.. Enumerable.Repeat(Items.Cash.Create(5), 9)]);
        Assert.Equal((2, 3), (LinesIn(new(1422, 800)), LinesIn(new(540, 960))));

        int LinesIn(Vector2 window)
        {
            Loop.Resize(window);
            Loop.Step();
            return backpack.FindAll<EconomyItemView>().Select(cell => MathF.Round(cell.Box.Y)).Distinct().Count();
        }
    }

    [Fact]
    public void Features_stand_by_priority_and_equals_keep_their_order()
    {
        Node[] children = [new Node2D(), .. new[] { 5, 10, 5 }.Select(priority => new FeatureHUDItemView { Priority = priority })];
        var column = new FeatureHUDItemPrioritySorter(0) { Children = children };
        Assert.Equal([children[2], children[1], children[3], children[0]], column.Children);
    }

    [Fact]
    public void The_inspect_button_stays_only_for_a_press_on_itself()
    {
        var overlay = Scene.Current.Add(new InspectButtonOverlay());
        overlay.OnOverlayPressed();
        foreach (var (place, stays) in new[] { (Vector2.Zero, true), (new Vector2(0, 500), false) })
        {
            Loop.Step();
            overlay.OnAnyPressed(default).Forget();
            Player.Tap(place);
            Player.Wait(0.2f);
            Assert.Equal(stays, overlay.InspectButton.Active);
        }
    }
}
