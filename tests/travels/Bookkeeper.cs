using Tallymar;
using Wendlow;

namespace Tests.Travels;

/// Listens to what the statistics are told. The books lie in the player's document, so they are always as old as her purse.
sealed class Bookkeeper(Dictionary<string, int> books, ICurrencyTrackingListener statistics) : ICurrencyTrackingListener
{
    /// Types of which the statistics hear each gain and each cost.
    static readonly string[] Counted = ["TravelTicket", "CardPackItemConfig", "LootCrate", "StreakFreeze"];

    /// Puts a bookkeeper before the statistics, once in each run of the game.
    public static void TakeOver()
    {
        if (CurrencyTracker.Instance is not { } statistics || statistics is Bookkeeper)
            return;
        var books = Books();
        foreach (var type in Counted)
            books.TryAdd(type, type.GetEconomyItem()!.Amount);
        CurrencyTracker.Instance = new Bookkeeper(books, statistics);
    }

    public static Dictionary<string, int> Books()
    {
        var pages = WendlowManager.UserDataManager;
        var books = pages.GetData<Dictionary<string, int>>("books");
        pages.SetData(books, "books");
        return books;
    }

    public void CurrencyGot(string currencyType, int amount, string reason)
    {
        Enter(currencyType, amount);
        statistics.CurrencyGot(currencyType, amount, reason);
    }

    public void CurrencyUsed(string currencyType, int amount, string reason)
    {
        Enter(currencyType, -amount);
        statistics.CurrencyUsed(currencyType, amount, reason);
    }

    void Enter(string type, int amount)
    {
        if (books.TryGetValue(type, out var sum))
            books[type] = sum + amount;
    }
}
