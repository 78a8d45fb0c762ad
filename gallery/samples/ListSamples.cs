/*
 * Shows a list of a thousand rows that opens partly scrolled, with the player's own row kept in
 * sight. The pool makes RankRow cells through the given factory and fills them through Init.
 */
namespace Gallery.Samples;

/// Lists that are longer than the screen.
static class ListSamples
{
    public static Node2D ThousandRowsWithThePlayersOwn()
    {
        var list = new ScrollerViewPool<RankRow, string>(() => new RankRow())
        {
            Anchor = Anchor.Center,
            Size = new(940, 1500),
            Padding = new(Gaps.S, Gaps.M),
            Gap = Gaps.S,
            StickyCellBounds = new(0, Gaps.M),
        };
        // One name in four is very long, so wide and narrow texts meet in neighbouring rows.
        list.SetData([.. Enumerable.Range(0, 1000).Select(i => i % 4 == 0 ? "Maximiliana Featherstonehaugh-Łukaszewska" : "Ada")]);
        list.SetStickyCell(411, "You");
        list.ScrollPosition = 700;
        return list;
    }

    sealed class RankRow : ScrollerCellView<string>
    {
        readonly Card _card = new() { Padding = new(Gaps.M, Gaps.S, Gaps.M, Gaps.M) };
        readonly Label _place = new() { Style = Fonts.Label, Width = 120 };
        readonly Label _name = new() { Style = Fonts.Body, Grow = 1 };

        public RankRow()
        {
            Height = 110;
            _card.Add(new Row(Gaps.M) { Grow = 1, Children = [_place, _name] });
            Add(_card);
        }

        /// <summary>
        /// The index counts from zero, so 411 shows as place 412. Both texts and the tone are set
        /// on each call, so a row filled again keeps nothing of its last data.
        /// </summary>
        public override void Init(string data, int index)
        {
            (_place.Text, _name.Text) = ($"{index + 1}", data);
            _card.Tone = data == "You" ? Hues.Gold.Pale(0.5f) : Hues.Paper;
        }
    }
}
