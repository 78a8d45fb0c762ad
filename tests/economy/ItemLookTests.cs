/*
 * Shows items in rewards, popups and cells through a running game loop and checks what ends up on
 * screen, and checks the tool that swaps descriptions with a translator. Each test gets its own
 * loop, player and first shipped city from the constructor, and Dispose ends the loop. Views work
 * over several steps, so the tests run or step the loop before they read labels or selections.
 * Choosing acts as the popup that a cell opens, with an answer the test sets beforehand.
 */
using Gallery;
using Tallymar;
using Wendlow;
using Wendlow.Content;

namespace Tests.Economies;

/// The looks that the game's own items have in its places.
public sealed class ItemLookTests : IDisposable
{
    readonly GameLoop _loop = new();
    readonly Player _player;
    readonly CityConfig _city;

    public ItemLookTests()
    {
        _player = new(_loop);
        _city = Journey.Begin(GameContent.Shipped.Cities[0]);
    }

    public void Dispose() => _loop.Dispose();

    [Theory]
    [InlineData("card")]
    [InlineData("set")]
    public void What_a_city_has_to_collect_can_be_shown_as_a_reward(string kind)
    {
        IItemFactory type = kind == "card" ? _city.CityCollectibles.IncludedItems[0] : _city.CityCollectibles;
        // The task is kept and not awaited, so that the picture can be checked while the item is
        // still under way.
        var flight = EconomyManager.Instance.AnimateCollection(type.Create(1), null, default, default);
        Assert.NotNull(Scene.First<CollectableEconomyItemView>()!.IconImage.Picture);
        _loop.Run(() => flight);
        _loop.Step();
        Assert.Null(Scene.First<ICollectableItemView>());
    }

    [Fact]
    public void Choices_grow_with_the_player_and_the_earlier_choice_is_marked()
    {
        var place = new ItemVisualsHandle { Name = "Choice" };
        var errors = new List<string>();
        _loop.Logged += line => errors.Add(line.ToString());
        foreach (var type in new[] { "Cash", "Dice" })
            place.AddVisualConfig(type, new ItemVisualConfig { VisualsHandle = place, ItemViewPrefab = () => ItemTemplates.Choice(place) });
        // Only the first amount is changed by this: 15 Cash times 1.5 is 22.5, which the cell
        // shows as 22.
        Wallet.Economy.SetProgressItemScale("Cash", 1.5f);
        var popup = Scene.Current.Add(new DynamicEconomyItemPopupView(place));
        popup.Init(["Cash".GetEconomyItem(15)!, "TravelTicket".GetEconomyItem(1)!, "Dice".GetEconomyItem(5)!], "Dice".GetEconomyItem(1));
        _player.Wait(0.5f);

        var cells = popup.Pool.GetItemViews();
        Assert.Equal(["22", "5"], cells.Select(cell => cell.AmountText!.Text));
        // TravelTicket was given no visual config in this place, so it gets no cell and one log
        // line instead. The other two still appear, which makes Dice the second cell and not the
        // third.
        Assert.Single(errors, line => line.Contains("for the handle 'Choice': TravelTicket"));
        Assert.Same(cells[1].Button, popup.SelectableItemViewGroup.SelectedView);
        _player.Tap(cells[0].Button!);
        Assert.Same(cells[0].Button, popup.SelectableItemViewGroup.SelectedView);
    }

    [Fact]
    public void A_choice_is_required_until_one_is_made_and_again_when_it_is_taken_back()
    {
        var cell = Scene.Current.Add(ItemTemplates.Chosen(new()));
        var item = new DynamicCurrencyItem(1, "Choice");
        var popup = new Choosing { Answer = "Dice".GetEconomyItem(5) };
        var stack = new FlowStack(Game.RunToken);
        cell.Init(item);
        cell.OnClickViewController = popup;
        Assert.False(cell.Check());

        _loop.Run(() => cell.ClickAction(stack, default));
        Assert.Equal((true, popup.Answer), (cell.Check(), item.SubItem));
        // The label is read one step after the choice, while Check and SubItem already hold when
        // the click has finished.
        _loop.Step();
        Assert.Equal(["5"], cell.FindAll<Label>(hidden: false).Select(label => label.Text));

        // An answer of null clears the earlier choice instead of keeping it.
        popup.Answer = null;
        _loop.Run(() => cell.ClickAction(stack, default));
        Assert.False(cell.Check());
    }

    [Fact]
    public void What_a_translator_sends_back_stands_behind_each_description()
    {
        var shield = new CurrencyItemConfig { ItemVisualConfigs = [new ItemVisualConfig { SingularName = "Shield", Description = "x" }] };
        var tool = new AutoTranslateItemConfigs { ItemConfigs = [shield] };

        tool.ExtractDescriptions();
        Assert.Equal("x\n", tool.ExtractedDescriptions);
        // Lines are matched to descriptions by position. The second line has no description to go
        // to and is passed over.
        tool.ExtractedDescriptions = "y\nspare";
        tool.InputDescriptions();

        Assert.Equal("x:y", shield.GetItemVisualConfig("")!.Description);
    }

    sealed class Choosing : BaseViewController, IResultViewController<IEconomyItem?>
    {
        public IEconomyItem? Answer { get; set; }

        /// <summary>
        /// Reads Answer at the moment of the call and returns a finished task, so a click needs no
        /// tap on a real popup.
        /// </summary>
        public Task<IEconomyItem?> Push(FlowStack stack, CancellationToken token) => Task.FromResult(Answer);
    }
}
