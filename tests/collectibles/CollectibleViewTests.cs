/*
 * Checks what the views for cards, cities and packs display, without stepping the game loop. The
 * journey begins in the first city, which leaves the second one locked. Each test puts items into
 * the wallet, adds a view to the current scene, initialises it and reads its labels, colours and
 * marks.
 */
using Gallery;
using Tallymar;
using Wendlow;
using Wendlow.Content;

namespace Tests.Collectibles;

public sealed class CollectibleViewTests : IDisposable
{
    readonly GameLoop _loop = new();
    readonly Assets _assets = new();
    readonly CityConfig _paris;

    public CollectibleViewTests() => _paris = Journey.Begin(GameContent.Shipped.Cities[0], assets: _assets);

    public void Dispose() => _loop.Dispose();

    [Theory]
    [InlineData(0, "New card")]
    [InlineData(1, "You have it")]
    public void A_card_says_whether_it_is_new_how_rare_it_is_and_how_many_have_it(int owned, string header)
    {
        // `Single` also demands that the city has exactly one legendary card.
        var card = _paris.CityCollectibles.IncludedItems.Single(it => it.Rarity == Rarity.Legendary);
        // Adding zero copies leaves the card unowned, which is the "New card" case.
        Wallet.Economy.AddItem(card.Create(owned));
        var view = Scene.Current.Add(new CollectibleEconomyItemView(CardLook.Won));
        view.Init(card.Create(1));
        view.Setup(card);

        Assert.Equal(header, view.UnlockHeaderText!.Text);
        Assert.Equal(5, view.CollectableLevelPool.GetItemViews().Count);
        Assert.Equal(Hues.Legendary, view.CollectableBarImage.Color);
        Assert.Equal("2.00%", view.CollectablePercentOwnedText.Text);
    }

    [Fact]
    public void A_city_in_which_the_player_has_not_been_is_locked()
    {
        var cell = Scene.Current.Add(new CollectiblePackEconomyItemView(_assets.Items.RowVisuals));
        cell.Init(Wallet.Economy, WendlowManager.Cities[1].CityCollectibles);
        Assert.False(cell.Button!.Enabled);

        // Three of the city's five souvenirs give "3/5", and no card has been added, hence "0/12".
        // The same cell is initialised again and must become unlocked.
        Wallet.Economy.AddItems(_paris.SouvenirItemConfigs.Take(3).Select(souvenir => souvenir.Create(1)));
        cell.Init(Wallet.Economy, _paris.CityCollectibles);
        cell.SetSouvenirSlider(_paris.SouvenirItemConfigs, Wallet.Economy);
        Assert.True(cell.Button.Enabled);
        // The expected texts are a subset, so the cell may show others too.
        Assert.Superset(new HashSet<string> { "City of Light", "0/12", "3/5", "40" }, Texts(cell));
    }

    [Theory]
    [InlineData("CardPackItemConfig", 1, 0, "1–3")]
    [InlineData("PremiumCardPackItemConfig", 2, 3, "1–5 2")]
    public void A_closed_pack_shows_its_cards_and_a_better_one_its_stars(string type, int amount, int stars, string numbers)
    {
        var view = Scene.Current.Add(new CardPackEconomyItemView(_assets.Items.RowVisuals));
        view.Init(type.GetEconomyItem(amount)!);
        Assert.Equal(stars, view.FindAll<StarMark>(hidden: false).Count());
        // Blank and "?" labels are dropped and the rest sorted, so "1–5 2" is the card range
        // followed by the amount. An amount of 1 is not shown.
        Assert.Equal(numbers, string.Join(' ', Texts(view).Where(text => text is not ("" or "?")).Order()));
    }

    static HashSet<string> Texts(Node view) => [.. view.FindAll<Label>(hidden: false).Select(label => label.Text)];
}
