/*
 * A list row whose parts are built once, in the constructor, while Init only gives them new
 * values. That lets a list hand the same row to another player. Init must therefore set everything
 * that varies, or a reused row would still show something of the player before.
 */
namespace Bench.Measurements;

/// A row with all that rows can hold: place, face, name, score, a button and a badge.
sealed class RichRow : ScrollerCellView<int>
{
    /// <summary>
    /// Formatted once, so that filling a row costs no formatting. Entry 0 is the text for 1, so
    /// index 0 shows the first place; an index must stay below 2000.
    /// </summary>
    static readonly string[] Numbers = [.. Enumerable.Range(1, 2000).Select(number => number.GetPrettyNumber())];
    static readonly string[] Names = ["Ada", "Maximiliana Featherstonehaugh", "Świętosława", "Bjørn from the fjord", "You"];

    readonly Card _card = new();
    readonly Label _place = new() { Style = Fonts.Number, Width = 110 };
    readonly Avatar _face = new();
    readonly Label _name = new() { Style = Fonts.Body, Grow = 1 };
    readonly Label _score = new() { Style = Fonts.Number, Width = 130 };
    readonly NotificationItem _badge = new();

    public RichRow()
    {
        Height = 142;
        Add(_card);
        _card.Add(new Row(Gaps.M)
        {
            Children = [_place, _face, _name, new Image(Icons.EventScore) { Solid = false, Size = new(50) }, _score,
                new PushButton("Help") { Size = new(170, 78) }, _badge],
        });
    }

    public override void Init(int data, int index)
    {
        _place.Text = Numbers[index];
        _name.Text = Names[data % Names.Length];
        // The remainder keeps any player within the table: 300 gives 2100 % 2000 = 100, the text
        // for 101.
        _score.Text = Numbers[(data * 7) % Numbers.Length];
        _face.Face = Picture.Shipped(data % 2 == 0 ? "woman-curly-hair" : "old-man");
        _face.Tone = data % 3 == 0 ? Hues.Info : Hues.Mythic;
        _badge.SetNotification("!", data % 4 == 0);
        // Remainder 4 is the name "You", so players 4, 9, 14 and so on get the gold card.
        _card.Tone = data % Names.Length == 4 ? Hues.Gold.Pale(0.5f) : Hues.Paper;
    }
}
