using Tallymar;
using Tests.Service;
using Wendlow;
using Wendlow.Content;

namespace Tests.Travels;

/// Some weeks of the world's time, at the full price of each city and with no gift from the test.
public sealed class LongJourneyTests() : TravelGame(new(81723))
{
    static readonly string[] Weekly = ["Trailmoor league rewards", "Race To The Gate Rewards", "Travel Suitcase Reward", "Team Race Reward"];

    readonly List<ReportedEvent> _events = [];
    int _nights;

    private protected override bool MeetsConsent => true;

    [Fact]
    public void A_newcomer_comes_to_every_city_and_is_paid_once_for_all_she_does()
    {
        var start = DeviceClock.Utc;
        Begin();
        var cities = GameContent.Shipped.Cities;
        foreach (var city in cities)
            PlayUntil(() => MayRoll && WendlowUserDataManager.GetCurrentCityConfig().CityId == city.Id, limit: 3000);
        PlayUntil(() => MayRoll && HomeScreen.LocalsTab.AllCityLocalsCompleted, limit: 3000);
        // The last help may have brought her a level, which is celebrated a moment later.
        Player.Wait(3);
        PlayUntil(() => MayRoll, limit: 300);
        Listen();
        Assert.True(WendlowManager.TeamsManager.InTeam);

        // The reports tell each gain and each cost of these.
        foreach (var type in new[] { "TravelTicket", "CardPackItemConfig", "LootCrate" })
            Assert.Equal((type, Owned(type)), (type, Sum("CurrencyGot", type) - Sum("CurrencyUsed", type)));
        Assert.Equal(cities.Count, Paid("City completed").Count());
        var levels = (TieredCurrencyItemConfig)EconomyManager.Instance.ProgressionCurrencyConfig!;
        var promised = levels.Tiers.Take(levels.TiersReached(Owned("Experience"))).SelectMany(level => level.TierReward.EconomyItems());
        Assert.Equal(promised.Select(it => $"{it.Amount} {it.TypeName}").Order(),
            Paid("Level up").Select(it => $"{it["Amount"]} {it["Currency_Type"]}").Order());
        var weeks = (int)(DeviceClock.Utc - start).TotalDays / 7 + 1;
        Assert.All(Weekly, result => Assert.InRange(Paid(result).Count(it => it["Currency_Type"] == "Dice"), 0, weeks));
        Assert.All(Paid("Milestone").CountBy(it => (it["reason"], it["Currency_Type"])), it => Assert.Equal(1, it.Value));
    }

    /// The game closes, and the world goes on. Now and then she is away for some days.
    private protected override void Sleep()
    {
        Listen();
        var night = TimeSpan.FromHours(++_nights % 4 == 0 ? 70 : 22);
        DeviceClock.Move(night);
        LetPass(night);
        SaveAndBegin();
    }

    /// Fetches the new reports, before the service forgets them.
    void Listen()
    {
        var last = _events.LastOrDefault()?.Id ?? 0;
        _events.AddRange(Reported().SkipWhile(it => it.Id <= last));
    }

    IEnumerable<ReportedEvent> Paid(string reason) => _events.Where(it => it.Name == "CurrencyGot" && it["reason"]!.StartsWith(reason));

    int Sum(string name, string type) => _events.Where(it => it.Name == name && it["Currency_Type"] == type).Sum(it => int.Parse(it["Amount"]!));
}
