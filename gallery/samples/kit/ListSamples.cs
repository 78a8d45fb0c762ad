/*
 * Shows two long lists that draw their rows from pools. The first scrolls through a thousand ranks
 * and keeps the player's own row in sight; the second is refilled with varying counts and lets
 * rewards be claimed. Rows are filled by Init, which must set everything that can differ, since a
 * pooled row may still show its earlier data.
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
        // Every fourth name is the long one, starting with index 0, so long and short names mix in
        // any stretch of the list.
        list.SetData([.. Enumerable.Range(0, 1000).Select(i => i % 4 == 0 ? "Maximiliana Featherstonehaugh-Łukaszewska" : "Ada")]);
        // Indices count from zero, so 411 is place 412. The data holds "Ada" there, as 411 % 4 is
        // 3, and the sticky cell brings its own text.
        list.SetStickyCell(411, "You");
        list.ScrollPosition = 700;
        return list;
    }

    /// Tap the buttons quickly: each list must end as it was asked for last, with only the first two rewards claimed.
    public static Node2D RefilledAndClaimed()
    {
        var rows = new Column(Gaps.S) { Padding = new(Gaps.S, Gaps.M) };
        var empty = new Card { Anchor = Anchor.Center, Width = 900, Children = [new Emptiness(Icons.Gift, "No rewards", "Help the locals to earn some.")] };
        var pool = new ClickableItemViewPool<RewardRow>(rows, () => new RewardRow());
        void Fill(int count)
        {
            // Days start at 1. A count of 0 yields no rows, and the next line then shows the card
            // that says so.
            pool.SetForEach(Enumerable.Range(1, count), (day, row) => row.Init(day));
            empty.Active = count == 0;
        }
        var sizes = new Row(Gaps.S);
        foreach (var count in new[] { 0, 3, 50 })
            sizes.Add(new PushButton($"{count} days", Hues.Info) { Grow = 1 }).Clicked += () => Fill(count);
        // Three fills in a row make the pool grow and then shrink before anything is shown; 12
        // rows must remain.
        Fill(3);
        Fill(50);
        Fill(12);
        pool.OnClickAction() += row => row.Claim();
        return new Column(Gaps.M)
        {
            Anchor = Anchor.Center,
            Size = new(940, 1600),
            Children = [new Node2D { Grow = 1, GrowAcross = true, Children = [new ScrollView { Content = rows }, empty] }, sizes],
        };
    }

    sealed class RewardRow : Node2D, IClickableItemView
    {
        readonly PushButton _claim = new("Claim") { Size = new(220, 96) };
        readonly RewardCell _reward = new() { Size = new(120, 130), Icon = Icons.Dice };
        readonly Label _name = new() { Style = Fonts.Label, Grow = 1 };
        /// <summary>
        /// Holds the look of a claimed row: button disabled and name at half opacity. It is
        /// assigned in the constructor because a field initializer cannot refer to the other
        /// fields.
        /// </summary>
        readonly BoolStateChanger _claimed;
        Action<IClickableItemView>? _clicked;

        public RewardRow()
        {
            Height = 180;
            var card = Add(new Card());
            card.Add(new Row(Gaps.M) { Children = [_reward, _name, _claim] });
            // Reads the callback at the moment of the click, so handlers registered after
            // construction are called too.
            _claim.Clicked += () => _clicked?.Invoke(this);
            _claimed = new(new SetEnabledStateSwitcher(_claim, true, false), new SetCanvasGroupAlphaStateSwitcher(_name, 1, 0.5f));
        }

        public void Init(int day)
        {
            _name.Text = $"Day {day}";
            _reward.Amount = $"{day * 5}";
            // Days 1 and 2 start as claimed. Both states are also written when false, which wipes
            // the marks of an earlier claim; claims are stored nowhere else, so a refill resets
            // day 3 and later.
            _reward.Taken = day < 3;
            _claimed.SetState(day < 3);
        }

        public void Claim()
        {
            _reward.Taken = true;
            _reward.Punch(0.2f, 0.4f);
            _claimed.SetStateAnimated(true, this);
        }

        public void RegisterCallback(Action<IClickableItemView> action) => _clicked += action;

        /// <summary>
        /// Drops every registered callback at once, not just the last one.
        /// </summary>
        public void UnregisterCallback() => _clicked = null;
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

        public override void Init(string data, int index)
        {
            _place.Text = $"{index + 1}";
            _name.Text = data;
            // The player is recognised by the text alone. Other rows are set back to paper, so a
            // reused row does not stay gold.
            _card.Tone = data == "You" ? Hues.Gold.Pale(0.5f) : Hues.Paper;
        }
    }
}
