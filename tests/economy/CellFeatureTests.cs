/*
 * Checks how the JSON look of an item changes the cell that shows it, and how a one-time product
 * shows that it is bought. Each feature is made with the nodes it controls and then given item,
 * economy and look through Init, so the tests read the outcome from the nodes.
 */
using Newtonsoft.Json;
using Tallymar;

namespace Tests.Economies;

public sealed class CellFeatureTests : IDisposable
{
    readonly GameLoop _loop = new();
    readonly Purse _purse = new();

    public void Dispose() => _loop.Dispose();

    /// <summary>
    /// A whole number is a byte and a fraction a share of 255: 1 gives 01, 1.0 gives FF and 0.5
    /// gives 7F, rounded down. Values out of range are clamped and missing parts are FF. What
    /// cannot be read becomes opaque white, but a missing property keeps the transparent default.
    /// </summary>
    [Theory]
    [InlineData("""{"Color":"#F00"}""", "#FF0000FF")]
    [InlineData("""{"color":"#11223344"}""", "#11223344")]
    [InlineData("""{"Color":"red"}""", "#FF0000FF")]
    [InlineData("""{"Color":{"r":1,"g":1.0,"b":-1}}""", "#01FF00FF")]
    [InlineData("""{"Color":{"r":0.5,"g":2.5}}""", "#7FFFFFFF")]
    [InlineData("""{"Color":"#12345"}""", "#FFFFFFFF")]
    [InlineData("""{"Color":null}""", "#FFFFFFFF")]
    [InlineData("""{"Color":7}""", "#FFFFFFFF")]
    [InlineData("{}", "#00000000")]
    public void Colours_are_read_in_many_forms_and_written_in_one(string json, string written) =>
        Assert.Equal($$"""{"Color":"{{written}}"}""", JsonConvert.SerializeObject(JsonConvert.DeserializeObject<GraphicData>(json)));

    [Fact]
    public void A_look_sizes_and_colours_its_cell_and_a_faulty_one_changes_nothing()
    {
        var cell = new Image { Size = new(50), MinHeight = 20 };
        void Show(string json)
        {
            foreach (var feature in new IItemViewFeature[] { new ColorItemViewFeature(null, cell), new LayoutElementItemViewFeature(cell) })
                feature.Init(_purse.Cash.Create(1), _purse.Economy, new ItemVisualConfig { JsonData = json });
        }

        Show("""{"Graphic":{"Color":"#FF0000"}}""");
        Show("{ Graphic");
        Assert.Equal((SKColors.Red, 50), (cell.Tint, cell.Width));
        Show("""{"LayoutElement":{"PreferredWidth":300}}""");
        // The colour stays when a look names none. A layout that is given replaces the minimum
        // height too, so the 20 it does not mention becomes 0.
        Assert.Equal((SKColors.Red, 300, 0), (cell.Tint, cell.Width, cell.MinHeight));
    }

    /// <summary>
    /// Alpha 0.5 belongs to the product not yet owned; owning the ticket brings full alpha, hides
    /// the price and shows the mark.
    /// </summary>
    [Theory]
    [InlineData(0, 0.5f, true, false)]
    [InlineData(1, 1, false, true)]
    public void What_is_bought_once_loses_its_price(int owned, float alpha, bool forSale, bool bought)
    {
        Node2D cell = new(), price = new(), mark = new();
        _purse.Economy.AddItem(_purse.Ticket.Create(owned));
        var product = new ProductItem(1, "TicketProduct", _purse.Ticket.Create(1), _purse.Cash.Create(5));
        new OneTimePurchaseItemFeature(cell, 0.5f, price, mark).Init(product, _purse.Economy, new ItemVisualConfig());
        Assert.Equal((alpha, forSale, bought), (cell.Alpha, price.Active, mark.Active));
    }
}
