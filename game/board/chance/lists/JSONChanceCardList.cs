namespace Wendlow;

/// Cards in a JSON text: an array of cards, or of one set of cards for each language. Every call gives new cards.
public sealed class JSONChanceCardList(string chanceActionCards) : BaseChanceCardList
{
    const int English = 1;

    public override IEnumerable<IChanceActionCard> GetChanceActionCards() => Json.Read<JSONChanceActionCard[]>(chanceActionCards);

    public override IEnumerable<IChanceActionCard> GetChanceActionCards(int locale)
    {
        // Plain cards read as sets without any cards.
        var sets = Json.Read<LocalizedChanceActionCards[]>(chanceActionCards);
        var set = sets is [{ Cards.Length: > 0 }, ..] ? Array.Find(sets, it => it.Locale == locale) ?? Array.Find(sets, it => it.Locale == English) : null;
        return set?.Cards ?? GetChanceActionCards();
    }
}

public sealed class LocalizedChanceActionCards
{
    public int Locale { get; init; }
    public JSONChanceActionCard[] Cards { get; init; } = [];
}
