/*
 * Checks how chance cards turn text into economy items, how piles choose cards by language, and
 * how the balancer scales and weighs cards. The economy is given Cash and Dice alone, so any other
 * name in a text is unknown to it. `Told` writes items out as text, which lets amounts, kinds and
 * order be compared at once.
 */
using Tallymar;
using Wendlow;

namespace Tests.Board;

public sealed class ChanceCardTests : IDisposable
{
    readonly GameLoop _loop = new();
    readonly CurrencyItemConfig _cash = new() { TypeName = "Cash" }, _dice = new() { TypeName = "Dice" };
    readonly Economy _economy = new();

    public ChanceCardTests() => _economy.Init([_cash, _dice], null, null);

    public void Dispose() => _loop.Dispose();

    /// <summary>
    /// A multiplier of 0 leaves the amounts as they are. Halves go to the higher number: -5 times
    /// 1.5 is -7.5 and becomes -7, and 5 times 1.1 becomes 6. In the fourth text three entries
    /// cannot be read; they are dropped with a single error between them, and the last one still
    /// counts.
    /// </summary>
    [Theory]
    [InlineData("50 Cash, \u221220 Dice", 0, "50 Cash, -20 Dice", 0)]
    [InlineData("50 Cash, -5 Dice", 1.5f, "75 Cash, -7 Dice", 0)]
    [InlineData("5 Dice", 1.1f, "6 Dice", 0)]
    [InlineData("5  Cash, 2 Gold, many Cash, +1 Dice", 1, "1 Dice", 1)]
    [InlineData(null, 1, "", 0)]
    public void Effects_are_read_one_by_one(string? text, float multiplier, string effects, int errors)
    {
        var logged = 0;
        _loop.Logged += line => logged += line.Level == LogLevel.Error ? 1 : 0;
        var card = new JSONChanceActionCard { AttributeEffects = text, EffectMultiplier = multiplier };
        Assert.Equal((effects, errors), (Told(card.GetEffects(_economy)), logged));
    }

    [Fact]
    public void Piles_give_the_cards_of_her_language_or_else_the_English_ones()
    {
        // A list without locales serves every language. In the other, language 3 has its own
        // cards, while 2 has none and falls back to locale 1.
        var plain = new JSONChanceCardList("""[{ "Text": "Any", "Choices": [{ "Cost": "5 Cash", "Actions": [{ "Effects": "2 Dice" }] }] }]""");
        var translated = new JSONChanceCardList("""[{ "Locale": 1, "Cards": [{ "Text": "Hello" }] }, { "Locale": 3, "Cards": [{ "Text": "Hej" }] }]""");
        var all = new CompoundChanceCardListAsset(plain, translated, new ChanceCardList(new ChanceActionConfig { CardDescription = "Own" }));
        Assert.Equal(["Any", "Hej", "Own"], all.GetChanceActionCards(3).Select(card => card.CardDescription));
        Assert.Equal(["Any", "Hello", "Own"], all.GetChanceActionCards(2).Select(card => card.CardDescription));

        var choice = new CompositeChanceCardList(plain).GetChanceActionCards().Single().ChoiceConfigs!.Single();
        Assert.Equal("5 Cash, 2 Dice", Told([choice.GetCost(_economy)!, .. choice.ChoiceActions!.Single().GetEffects(_economy)]));
    }

    [Fact]
    public void The_balancer_stretches_amounts_over_their_range_and_weighs_the_cards()
    {
        var cards = new[] { "2 Dice", "4 Dice", "6 Dice" }.Select(text => new JSONChanceActionCard { AttributeEffects = text }).ToList();
        var balancer = new ChanceCardBalancer { DiceItemConfig = _dice, CashItemConfig = _cash, DiceRange = (1, 3), AverageDiceRoll = 4 };
        // The amounts become 2, 8 and 18, some 9 on average, and should be 4: each card weighs 3/7.
        Assert.Equal(9 / 7f, balancer.TestBalance(cards), 0.001f);
        // Balancing writes to the cards themselves: the smallest amount gets the low end of the
        // range, the largest the high end. A lone card of 2 dice keeps its amount, so its weight
        // is 4 / 2 = 2.
        Assert.Equal([1, 2, 3], cards.Select(card => card.EffectMultiplier));
        Assert.Equal((0, 2), (balancer.TestBalance([]), balancer.TestBalance([cards[0]])));
    }

    static string Told(List<IEconomyItem> items) => string.Join(", ", items.Select(item => $"{item.Amount} {item.TypeName}"));
}
