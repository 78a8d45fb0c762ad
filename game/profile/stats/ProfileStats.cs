using System.Globalization;

namespace Wendlow;

/// Base of the statistics. It reads the pages of a player's balances as they are stored: the economy knows nobody's but those of the player here.
public class ProfileStats : IProfileStats
{
    public virtual string GetAmount(WendlowProfileUserData? user) => "";

    public virtual float GetProgress(WendlowProfileUserData? user) => 0;

    public virtual string GetText(WendlowProfileUserData? user) => "";

    /// Nothing reads 100 that is not complete. The little more is for shares such as 0.53, which a `float` keeps slightly too low.
    public virtual int GetProgressPercent(WendlowProfileUserData? user) => (int)(GetProgress(user) * 100 + 0.001f);

    public static int GetCurrencyAmount(WendlowProfileUserData? user, string typeName, string categoryName, string itemsName) =>
        StoredPages.Items(user?.Currencies, categoryName, itemsName).FirstOrDefault(item => item.TypeName == typeName).Amount;

    public static Dictionary<string, int> GetCurrencyCollection(WendlowProfileUserData? user, string categoryName, string itemsName) =>
        StoredPages.Items(user?.Currencies, categoryName, itemsName).DistinctBy(item => item.TypeName).ToDictionary();

    /// The page is the list itself, so `listName` plays no part. What is no whole number is passed over.
    public static List<int> GetCurrencyList(WendlowProfileUserData? user, string categoryName, string listName)
    {
        List<int> numbers = [];
        foreach (var entry in (JArray?)user?.Currencies?[categoryName] ?? [])
            if (int.TryParse(entry.ToString(), CultureInfo.InvariantCulture, out var number))
                numbers.Add(number);
        return numbers;
    }

    public static void DebugCategoryAndItems(WendlowProfileUserData? user)
    {
        foreach (var (name, page) in user?.Currencies ?? [])
            Log.Info($"{name}: {page}");
    }

    protected static int CitiesEntered(WendlowProfileUserData? user) => user?.CurrentJourney?.CompletedBoards?.Count ?? 0;
}
