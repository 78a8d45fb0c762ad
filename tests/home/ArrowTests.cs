using Wendlow;

namespace Tests.Home;

/// Pairs of arrows on different pages: one that leads nowhere is grey, and takes no click.
public sealed class ArrowTests : HomeGame
{
    [Theory]
    [InlineData("airport", 0, false, true)]
    [InlineData("airport", 1, true, true)]
    [InlineData("airport", int.MaxValue, true, false)]
    [InlineData("passport", 0, false, true)]
    [InlineData("passport", 1, true, false)]
    // Questions of the day begin in February 2025, and the calendar reaches ten years on from today.
    [InlineData("streak", 0, false, true)]
    [InlineData("streak", 1, true, true)]
    [InlineData("streak", 1000, true, false)]
    [InlineData("points to join a team", 0, false, true)]
    [InlineData("points to join a team", 1, true, true)]
    [InlineData("points to join a team", 2, true, false)]
    public void Each_arrow_waits_for_a_click_where_something_follows_on_its_side(string page, int place, bool back, bool on)
    {
        BeginAtHome();
        var (left, right) = page switch
        {
            "airport" => OpenAirport(Math.Min(place, WendlowManager.Cities.Count - 2)),
            "passport" => OpenPassport(place),
            "streak" => OpenStreak(place),
            _ => OpenTeamForm(place),
        };
        Assert.Equal((back, on), (left.Enabled, right.Enabled));
    }

    (Button Left, Button Right) OpenAirport(int card)
    {
        SetBalance(Items.TravelTicket, 1);
        WendlowUserDataManager.SeenChooseDestinationOnboarding = true;
        HomeScreen.OpenAirport().Forget();
        Player.Wait(2);
        var airport = Scene.First<ChooseDestinationView>()!;
        while (airport.GetClosestItemIndex(0) is var shown && shown != card)
        {
            Player.Tap(shown < card ? airport.RightButton : airport.LeftButton);
            Player.Wait(0.5f);
        }
        return (airport.LeftButton, airport.RightButton);
    }

    (Button Left, Button Right) OpenPassport(int city)
    {
        ClaimLevels();
        Loop.Run(() => HomeScreen.VisitCity(HomeScreen.GetCityConfigs()[1]));
        Player.Tap(Scene.First<HomeTabView>()!.PassportHUDView.Button);
        Player.WaitFor("Passport, page 2 of 2");
        var passport = Scene.First<PassportTabView>()!;
        if (city == 0)
            Player.Tap(passport.LeftArrow);
        Player.WaitFor($"Passport, page {city + 1} of 2");
        return (passport.LeftArrow, passport.RightArrow);
    }

    (Button Left, Button Right) OpenStreak(int month)
    {
        var screen = BoardController.DailyStreakScreen;
        Stack.Push(screen).Forget();
        Player.WaitFor("Daily streak");
        var last = DeviceClock.Local.Date.AddYears(10);
        var day = new DateTime(2025, 2, 1).AddMonths(month);
        Loop.Run(() => screen.InitCalendar(day < last ? day : last));
        var streak = Scene.First<DailyStreakView>()!;
        return (streak.PreviousMonthButton, streak.NextMonthButton);
    }

    static (Button Left, Button Right) OpenTeamForm(int points)
    {
        Wallet.Economy.UpdateItem(Items.Experience.Create(2));
        var form = Scene.Current.Add(new TeamForm());
        form.Show(new() { MinLevel = points });
        return (form.ReduceLevelButton, form.IncreaseLevelButton);
    }
}
