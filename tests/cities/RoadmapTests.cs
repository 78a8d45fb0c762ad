/*
 * Shows the road of cities and a city's intro on the real flow stack. Roadmap starts the game and
 * builds a screen with a path of its own, which the tests push and then follow through the views
 * in the scene. Whether the screen travels or lets her choose is settled before the push.
 */
using Wendlow;

namespace Tests.Cities;

public sealed class RoadmapTests : LocalsPage
{
    static FlowStack Stack => FlowMain.Instance.FlowStackHandle.FlowStack!;

    [Fact]
    public void Travelling_opens_the_next_city_and_ends_by_itself()
    {
        var (screen, path) = Roadmap(isTraveling: true, choose: false);
        var shown = Stack.Push(screen);
        // The pool runs from the last city down to the first, so the second from the end is Rome.
        // This state must be caught before the screen closes itself, which is why it is awaited
        // first.
        Loop.StepUntil(() => Scene.First<CityCompletedView>()?.CityRoadmapItemViewPool.GetItemViews()[^2].UnlockStateChanger.CurrentState
            == CityRoadmapItemViewState.UnlockedAnimated);
        Loop.StepUntil(() => shown.IsCompleted);
        Assert.Equal(1, path.CurrentStepIndex());
    }

    [Fact]
    public void A_choice_holds_for_its_own_push_only()
    {
        var (screen, path) = Roadmap(isTraveling: false, choose: true);
        var shown = Stack.Push(screen);
        Player.WaitFor("Your journey");
        Player.Tap(Scene.First<CityCompletedView>()!.CityRoadmapItemViewPool.GetItemViews()[^2].VisitButton2);
        Loop.StepUntil(() => shown.IsCompleted);
        // Choosing only reports the city. The path stays at step 0, and moving is left to the
        // caller.
        Assert.Equal(("Rome", 0), (screen.ChosenCity?.CityName, path.CurrentStepIndex()));

        shown = Stack.Push(screen);
        Player.Wait(1);
        Player.Strike(Key.Escape);
        Loop.StepUntil(() => shown.IsCompleted);
        // The same screen is pushed twice, so the Rome of the first push must have been cleared.
        Assert.Null(screen.ChosenCity);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(5)]
    public void In_a_wide_window_the_road_opens_with_whole_cities_below_its_title(int steps)
    {
        Loop.Resize(new(1422, 800));
        var (screen, path) = Roadmap(isTraveling: false, choose: false);
        // The path has to stand at its step before the push, since the road is to open there.
        for (var i = 0; i < steps; i++)
            path.Increment();
        Stack.Push(screen).Forget();
        Player.Wait(1);
        var view = Scene.First<CityCompletedView>()!;
        var road = view.Find<ScrollView>()!.Box;
        // Y is the lower edge and grows upwards. This keeps the cities that overlap the visible
        // stretch, leaving out one that reaches in by a unit or less at the top.
        var seen = view.CityRoadmapItemViewPool.GetItemViews().Where(city => city.Box.Y < road.Top - 1 && city.Box.Top > road.Y).ToArray();
        Assert.Contains(seen, city => city.CityConfig == WendlowManager.Cities[steps]);
        Assert.All(seen, city => Assert.True(city.Box.Top < view.Find<Ribbon>()!.Box.Y));
    }

    [Fact]
    public void A_city_s_intro_ignores_the_back_key_and_waits_for_its_host()
    {
        BeginAtHome();
        var screen = new CityIntroViewController();
        var shown = Stack.Push(screen);
        Player.Wait(0.5f);
        Player.Strike(Key.Escape);
        Loop.Run(() => Scene.First<CityIntroView>()!.ShowCityIntro(default, WendlowManager.Cities[0]));
        // Neither Escape nor the end of the intro has closed the screen. Only Close does.
        Assert.Same(screen, OnTop);
        screen.Close();
        Loop.StepUntil(() => shown.IsCompleted);
    }

    (CityCompletedViewController Screen, ProgressionPath Path) Roadmap(bool isTraveling, bool choose)
    {
        BeginAtHome();
        var screen = new CityCompletedViewController { ViewLoader = ViewLoader.Template(() => new CityCompletedView(Home.Items.TravelTicket)) };
        var path = new ProgressionPath(WendlowManager.Progression.UnpackedSteps()[0], WendlowManager.Progression.PathAsString());
        screen.Init(path, Wallet.Economy, WendlowManager.Cities);
        screen.Init(isTraveling, choose);
        return (screen, path);
    }
}
