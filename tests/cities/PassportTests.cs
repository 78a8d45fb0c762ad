/*
 * Plays the game up to a full passport page and watches what follows. DoEverything fills the page
 * of the current city, and the tests then set off the check by a throw, by a question or by
 * calling AnimatePassportProgress. A completed page is recorded as one owned item of the city's
 * own type, which is what keeps its reward from being paid twice. Further tests leaf through the
 * passport and open the screens related to it.
 */
using Tests.Home;
using Wendlow;

namespace Tests.Cities;

public sealed class PassportTests : HomeGame
{
    /// <summary>
    /// Follows the player: after a trip this is another city, so a test that travels has to keep
    /// the old one in a variable.
    /// </summary>
    static CityConfig City => HomeScreen.GetCurrentCity()!;
    static PassportHUDView Panel => Scene.First<HomeTabView>()!.PassportHUDView;
    /// <summary>
    /// Finds the tab only while it is in the scene, so wait for it to open before using this.
    /// </summary>
    static PassportTabView Passport => Scene.First<PassportTabView>()!;

    [Fact]
    public void One_answer_short_is_not_complete_and_only_one_thing_is_stamped()
    {
        BeginAtHome();
        DoEverything(missing: 1);

        // Not awaited, so that the test can look at the panel while the stamping is still going
        // on.
        var turn = HomeScreen.HomeViewTabViewController.AnimatePassportProgress();
        Player.Wait(1.6f);
        Assert.IsType<PassportLandmarkItemView>(Assert.Single(Panel.FindAll<Tallymar.RefreshingEconomyItemView>(), stamp => stamp.Shown));
        Loop.StepUntil(() => turn.IsCompleted);

        // Either rounding will do. The text is kept because the map has to show the very same one.
        var share = Assert.Single(Panel.FindAll<Label>(), label => label.Text is "98%" or "99%").Text;
        Assert.False(Panel.HasCompletedItem(out _));
        // The page is not recorded as complete, and no celebration has been put on top of the home
        // screen.
        Assert.Equal((0, HomeScreen), (Owned(City.TypeName), Top));

        // The map says the same of the city.
        var city = City.CityId;
        Player.Tap(Scene.First<HomeTabView>()!.WorldButton);
        Player.WaitFor("Where to next?");
        Player.Wait(1.5f);
        var card = Scene.First<WorldmapViewUI>()!.LocationsUIViewPool.GetItemViews().First(it => it.CityConfig.CityId == city);
        Assert.Contains(card.FindAll<Label>(), label => label.Text == share);
    }

    [Fact]
    public void A_full_page_is_celebrated_after_the_tile_and_its_reward_flies_from_the_passport()
    {
        BeginAtHome();
        DoEverything();
        SetBalance(Items.Dice, 100);

        Roll(QuietThrow);
        Loop.StepUntil(() => Top is CityCompletedVFXViewController);
        // One die is thrown, and the full page pays 40.
        Assert.Equal((100 - 1 + 40, 1), (Owned("Dice"), Owned(City.TypeName)));
        Loop.StepUntil(() => Top is PassportTabViewController);
        var dice = HomeScreen.CurrencyHUD.CounterOf(Items.Dice)!;
        Player.Wait(1);
        // The 40 dice are owned already, but the counter still stands at 99, since they have yet
        // to fly from the passport.
        Assert.Equal((true, 99), (dice.Shown, dice.LastAmount));
        Loop.StepUntil(() => dice.LastAmount == 139 && Passport.CloseButton.Shown);
        Player.Tap(Passport.CloseButton);
        Player.WaitFor("Roll");

        Assert.True(Panel.RewardView.CompletionCheckmark.Shown);
        Assert.Equal(139, Owned("Dice"));
    }

    [Fact]
    public void A_page_that_is_full_after_a_question_is_celebrated_too()
    {
        BeginAtHome();
        DoEverything();

        Roll(1);
        // Here the celebration has to wait for the question that the tile asks, and not just for
        // the throw.
        AnswerRight();
        Loop.StepUntil(() => Top is CityCompletedVFXViewController);
        Assert.Equal(1, Owned(City.TypeName));
    }

    [Fact]
    public void Leaving_during_the_celebration_pays_once()
    {
        BeginAtHome();
        DoEverything();
        SetBalance(Items.Dice, 100);
        // Left running on purpose, because the game is begun again in the middle of it.
        HomeScreen.HomeViewTabViewController.AnimatePassportProgress().Forget();
        Loop.StepUntil(() => Top is CityCompletedVFXViewController);

        SaveAndBegin();
        Player.WaitFor("Roll");
        // Runs the check once more on the saved game. Had the completed page not been saved along
        // with its reward, this would pay another 40.
        Loop.Run(HomeScreen.HomeViewTabViewController.AnimatePassportProgress);

        Assert.Equal((100 + 40, 1), (Owned("Dice"), Owned(City.TypeName)));
    }

    [Fact]
    public void She_leafs_through_the_cities_she_has_reached_and_looks_at_what_she_has_earned()
    {
        BeginAtHome();
        ClaimLevels();
        // Kept before the trip, after which City is the second city.
        var paris = City;
        Wallet.Economy.AddItem(paris.SightItems[0].Create(1));
        Loop.Run(() => HomeScreen.VisitCity(HomeScreen.GetCityConfigs()[1]));

        Player.Tap(Panel.Button);
        Player.WaitFor("Passport, page 2 of 2");
        Assert.False(Passport.RightArrow.Enabled);
        Player.Tap(Passport.LeftArrow);
        // Checked right after the tap, without any wait: stamps on a page that is leafed to stand
        // there at once and do not fade in.
        Assert.All(Passport.Stamps.LandmarksItemViewPool.GetItemViews(), stamp => Assert.True(stamp.Shown && stamp.Alpha == 1));
        Player.WaitFor($"Landmarks 1/{paris.SightItems.Count}");
        Assert.False(Passport.LeftArrow.Enabled);
        Player.Tap(Passport.RightArrow);
        Player.WaitFor("Passport, page 2 of 2");
        Player.Tap(Passport.LeftArrow);
        Player.WaitFor("Passport, page 1 of 2");

        var stamps = Passport.Stamps.LandmarksItemViewPool.GetItemViews();
        // Only the first landmark was earned, so the second stamp cannot be opened.
        Assert.False(stamps[1].Button!.Enabled);
        Player.Tap(stamps[0].Button!);
        Assert.True(Passport.PassportInspectView.IsOpen);
        // The first Escape closes just the inspected stamp, and the second one closes the
        // passport.
        Player.Strike(Key.Escape);
        Player.Wait(1);
        Assert.False(Passport.PassportInspectView.Active);
        Player.Strike(Key.Escape);
        Player.WaitFor("Roll");

        Player.Tap(Panel.Button);
        // It opens at the page she left, although she is in the second city.
        Player.WaitFor("Passport, page 1 of 2");
    }

    [Fact]
    public void The_city_tab_rewards_an_explored_landmark_once()
    {
        BeginAtHome();
        ClaimLevels();
        // A landmark counts as explored here from 100 on, so of these two only the first is
        // rewarded.
        Wallet.Economy.AddItems([City.SightItems[0].Create(100), City.SightItems[1].Create(99)]);
        var tab = new CityTabController
        {
            CityProgressItemConfig = Wallet.Economy.GetFactory("CityProgress")!,
            ViewLoader = new PrefabContainerViewLoader(() => new CityTabView(new(new(), new(), new()))),
        };
        tab.Init([City], Wallet.Economy);
        tab.Init(WendlowUserDataManager.CurrentJourney);

        // The second visit finds the landmark as explored as before and must add nothing.
        for (var visit = 0; visit < 2; visit++)
        {
            var open = Stack.Push(new LonePageViewController(tab));
            Player.Wait(4);
            Player.Strike(Key.Escape);
            Loop.StepUntil(() => open.IsCompleted);
            Assert.Equal(1, Owned("CityProgress"));
        }
    }

    [Fact]
    public void The_diplomas_open_a_city_and_Escape_closes_them_from_there()
    {
        BeginAtHome();
        var screen = new DiplomasViewController();
        screen.Init(Wallet.Economy, City);
        var open = Stack.Push(screen);
        Player.Wait(1);
        Player.Tap(Scene.First<DiplomasCategoryClickableItemView>()!);
        Player.WaitFor(City.JobItemConfigs[0].Visuals.GetName(1));
        // One Escape is enough: it closes the whole screen and does not merely lead back from the
        // city to the list.
        Player.Strike(Key.Escape);
        Loop.StepUntil(() => open.IsCompleted);
    }

    [Fact]
    public void The_end_of_the_journey_goes_with_its_button()
    {
        BeginAtHome();
        var open = Stack.Push(new EndOfJourneyViewController());
        Player.Tap("Continue");
        Loop.StepUntil(() => open.IsCompleted);
    }

    /// <summary>
    /// Gives the current city all its landmarks, jobs and knowledge. The knowledge stops short of
    /// its last goal by the number missing, so 1 leaves the page a single answer away from being
    /// full.
    /// </summary>
    void DoEverything(int missing = 0)
    {
        ClaimLevels();
        var knowledge = City.CityKnowledgeConfig;
        Wallet.Economy.AddItems(
        [
            .. City.SightItems.Select(sight => sight.Create(1)),
            .. City.JobItemConfigs.Select(job => job.Create(job.MaxAmount)),
            knowledge.Create(knowledge.LastTierGoal() - missing),
        ]);
        // Adding jobs to the economy does not stand in for telling the quests, so their tracker is
        // told here with the same count.
        BoardController.Assets.Quests.JobsCompletedTracker.TriggerQuests(City.JobItemConfigs.Count);
    }
}
