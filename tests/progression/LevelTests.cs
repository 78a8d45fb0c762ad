using Tallymar;
using Tests.Startup;
using Wendlow;
using Wendlow.Content;

namespace Tests.Progression;

/// Right answers to easy questions bring two points each. Level 1 takes 10 points and pays 50 cash; levels 2 and 3 take 30 and 60 and pay 5 dice each.
public sealed class LevelTests : WholeGame
{
    [Fact]
    public void Points_fly_to_the_player_and_the_tenth_brings_the_first_level()
    {
        BeginAtHome();
        Learn(rightAnswers: 4);
        LookAtTheSettings();
        Player.Wait(2.5f);
        Assert.Equal((8, ""), (Ring.LastAmount, Level));

        Learn(rightAnswers: 1);
        LookAtTheSettings();
        Player.WaitFor("Level 1!");
        Player.WaitFor("Roll");
        Assert.Equal((10, "1", 150), (Ring.LastAmount, Level, Owned("Cash")));

        Player.Tap(Ring);
        Player.WaitFor("Points to level 2: 20");
        Assert.Contains(Reported(), it => it["Phase_Name"] == "ShowExperienceView");
        Player.Strike(Key.Escape);
        Player.WaitFor("Roll");
        Assert.Contains(Reported(), it => it["Phase_Name"] == "CloseExperienceView");
    }

    [Fact]
    public void Points_that_come_with_a_level_count_while_it_is_celebrated()
    {
        BeginAtHome();
        Learn(rightAnswers: 5);
        LookAtTheSettings();
        Player.WaitFor("Level 1!");
        Learn(rightAnswers: 1);
        Player.WaitFor("Points to level 2: 18");
    }

    [Fact]
    public void Each_level_is_celebrated_and_paid_once_whenever_the_game_closes()
    {
        BeginAtHome();
        Assert.False(ChanceIsOpen);
        Learn(rightAnswers: 15);
        SaveAndBegin();

        Player.WaitFor("Level 1!");
        SaveAndBegin();

        Player.WaitFor("Level 2!");
        Player.WaitFor("Chance cards");
        Assert.Equal((150, 65), (Owned("Cash"), Owned("Dice")));
        Player.WaitFor("Roll");
        Assert.True(ChanceIsOpen);
        SaveAndBegin();

        Player.WaitFor("Roll");
        Assert.Equal((150, 65), (Owned("Cash"), Owned("Dice")));
    }

    [Fact]
    public void A_level_that_a_crate_brings_is_celebrated_also_when_that_is_opened_at_a_start()
    {
        BeginAtHome();
        Wallet.Economy.AddItem("PremiumLootCrate".GetEconomyItem(1)!);
        SaveAndBegin();
        for (var end = Loop.Time + 30; !Player.Sees("Level 1!"); Player.Wait(0.5f))
        {
            Assert.True(Loop.Time < end, Loop.Situation!());
            if (!Player.Sees("Roll"))
                Player.Strike(Key.Space);
        }
    }

    [Fact]
    public void Three_goals_at_once_are_one_feast_of_three_cards_which_a_click_hurries()
    {
        BeginAtHome();
        Learn(rightAnswers: 30);
        SaveAndBegin();

        Player.WaitFor("Level 1!");
        var screen = Scene.First<ExperienceLevelsView>()!;
        // A click hurries the feast also while the first reward flies.
        Loop.StepUntil(() => Owned("Cash") == 150 && !Player.Sees("Level 1!"));
        Player.Tap(screen);
        Assert.Equal(5, Game.Speed);
        Player.WaitFor("Level 2!");
        Player.WaitFor("Level 3!");
        Assert.Same(screen, Scene.First<ExperienceLevelsView>());

        Player.WaitFor("Roll");
        Assert.Equal((1, 150, 70), (Game.Speed, Owned("Cash"), Owned("Dice")));
    }

    [Fact]
    public void The_level_that_opens_the_wheel_is_reported_and_followed_by_its_tutorial()
    {
        BeginAtHome();
        var taught = 0;
        BoardController.Assets.Progression.SpinWheelUnlockedOnboarding.OnComplete = _ => Task.FromResult(++taught);
        Learn(rightAnswers: 30);
        LookAtTheSettings();
        Player.WaitFor("Level 3!");
        Assert.Equal(0, taught);
        Player.WaitFor("Roll");
        Loop.StepUntil(() => taught == 1);
        Assert.Contains(Reported(), it => it.Name == "Level_Up");
    }

    // At the beginning, just before a level at 150 points, and further up.
    [Theory]
    [InlineData(0)]
    [InlineData(146)]
    [InlineData(700)]
    public void The_words_of_the_first_look_at_the_levels_hide_neither_her_nor_what_they_point_at(int points)
    {
        LookForTheFirstTime(points);
        var words = Player.WaitFor("Each level brings something new.");
        Player.Wait(1);
        var bubble = ((Node2D)words.Parent!).Box;
        var face = Scene.First<ExperienceLevelsView>(hidden: false)!.Find<Vistrel.Avatar>()!.Box;
        foreach (var shown in new[] { face, Scene.First<OnboardingCover>()!.Hole.Box })
            Assert.False(bubble.Meets(shown), $"{bubble} lies over {shown}.");
    }

    [Fact]
    public void Who_has_opened_everything_looks_at_the_levels_without_a_word()
    {
        LookForTheFirstTime(points: 3071);
        Player.WaitFor("Points to level 23: 129");
        Player.Wait(3);
        Assert.False(Player.Sees("Each level brings something new."));
    }

    [Fact]
    public void Her_first_look_at_the_levels_is_led_to_what_opens_next_and_the_screen_waits_for_it()
    {
        BeginAtHome();
        BoardController.Assets.Tutorials.Onboardings.ClearOnboarding("LevelsInfo");
        SaveAndBegin();
        Player.WaitFor("Roll");
        Player.Tap(Ring);
        Player.WaitFor("Each level brings something new.");

        // Who leaves in the middle of the lesson finds nothing dark, and hears it another time.
        SaveAndBegin();
        Player.WaitFor("Roll");
        Assert.NotEqual(true, Scene.First<OnboardingCover>()?.Blocks);
        Player.Tap(Ring);
        Player.WaitFor("Each level brings something new.");
        var screen = KolvaneTrackingController.Instance!.HomeViewController!.PlayerHUD.LevelsScreen;
        var cover = Scene.First<OnboardingCover>()!;
        Assert.True(cover.Hole.Contains(screen.GetUpgradeItemView("ChanceTileUnlock".GetItemFactory() as UpgradeItemConfig)!.Box.Center));

        Player.Tap("Each level brings something new.");
        Loop.StepUntil(() => !cover.Blocks);
        Player.Strike(Key.Escape);
        Player.WaitFor("Roll");

        Player.Tap(Ring);
        Player.WaitFor("Points to your first level: 10");
        Player.Strike(Key.Escape);
        Player.WaitFor("Roll");
    }

    [Fact]
    public void Every_unlock_has_its_level()
    {
        var unlocks = GameContent.Shipped.Items.Select(look => look.Type).Where(type => type.EndsWith("Unlock"));

        Assert.Empty(unlocks.Except(GameContent.Shipped.Levels.SelectMany(level => level.Rewards).Select(reward => reward.ItemTypeName)));
    }

    static LevelView Ring => Scene.First<LevelView>()!;
    static string Level => Ring.Find<Vistrel.Avatar>()!.Level;
    static bool ChanceIsOpen =>
        Scene.First<BoardGame>()!.FindAll<BoardGameTileView>().First(tile => tile.TileType == BoardGameTileType.Chance).CurrentState == TileState.Unlocked;

    void LookForTheFirstTime(int points)
    {
        BeginAtHome();
        BoardController.Assets.Tutorials.Onboardings.ClearOnboarding("LevelsInfo");
        SaveAndBegin();
        Player.WaitFor("Roll");
        ClaimLevels();
        Wallet.Economy.AddItem("Experience".GetEconomyItem(points));
        Player.Tap(Ring);
    }

    void LookAtTheSettings()
    {
        Player.Tap(Scene.First<PlayerHUDView>()!.MainMenuButton);
        Player.WaitFor("Settings");
        Player.Strike(Key.Escape);
    }
}
