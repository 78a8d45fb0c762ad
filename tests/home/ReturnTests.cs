using Tallymar;
using Tests.Events;
using Wendlow;
using Wendlow.Content;

namespace Tests.Home;

/// She comes back, and everything has just been unlocked.
public sealed class ReturnTests : EventGame<BaseGameEvent>, IFlowStackListener
{
    static readonly DateTimeOffset Monday = new(2027, 3, 1, 10, 0, 0, TimeSpan.Zero);

    readonly List<string> _met = [];

    public ReturnTests() => IsAsked = true;

    void IFlowStackListener.OnPush(FlowStack stack, IBaseViewController screen)
    {
        if (stack.CurrentViewController is HomeViewController && screen is not QuestionViewController)
            _met.Add(screen.GetType().Name);
    }

    void IFlowStackListener.OnClose(FlowStack stack, IBaseViewController screen) { }

    [Theory]
    [InlineData(DayOfWeek.Monday)]
    [InlineData(DayOfWeek.Saturday)]
    public void One_popup_comes_before_she_can_roll_and_the_next_after_three_rounds(DayOfWeek day)
    {
        BeginAtHome();
        ClaimLevels();
        EarnPoints(2000);
        foreach (var unlock in GameContent.Shipped.Items.Select(look => look.Type).Where(type => type.EndsWith("Unlock")))
            Wallet.Economy.AddItem(unlock.GetEconomyItem(1)!);
        foreach (var city in HomeScreen.GetCityConfigs().Take(3))
            WendlowUserDataManager.CurrentJourney.AddBoardToSaveData(city, setIsNewCity: false, clearDrawnCities: true);
        BoardController.Assets.Quests.CitiesTravelledToTracker.TriggerQuests(2);
        WendlowUserDataManager.SeenPiggyBankOnboarding = false;
        GoTo(Monday.AddDays(day - DayOfWeek.Monday));
        Preferences.Player.Set(AutoPopupManager.LastSeenOfferCarouselKey, "0");

        SaveAndBegin();
        Stack.AddFlowListener(this);
        CloseAll();
        Assert.Single(_met);
        foreach (var met in new[] { 1, 1, 2, 2 })
        {
            Roll(QuietThrow);
            CloseAll();
            Assert.True(met == _met.Count, string.Join(", ", _met));
        }
    }

    /// Closes whatever opens, until she may play on.
    void CloseAll()
    {
        for (var seconds = 0; seconds < 60 && BoardCamera.Instance?.Enabled != true; seconds++)
        {
            if (Top is not (null or HomeViewController))
                Player.Strike(Key.Escape);
            Player.Wait(1);
        }
    }
}
