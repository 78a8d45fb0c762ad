/*
 * Drives the progression tab of the developer menu by taps and checks both the path and the rows
 * on screen. Open shows the tab for a path and unfolds it until leaves are visible; it also sets
 * _menu, which Lines needs to turn the visible rows into one text. The nested step classes supply
 * the tree, and Place gives a leaf its text through ToString.
 */
namespace Tests.UiFlow;

public sealed class ProgressionTabTests : IDisposable
{
    readonly GameLoop _loop = new();
    readonly Player _player;
    DevMenuView _menu = null!;

    public ProgressionTabTests() => _player = new(_loop);

    /// The texts of the tab, with "+" for a mark and brackets round what is dimmed.
    string Lines => string.Join(' ', _menu.FindAll<ProgressionPathDevMenuItemView>(hidden: false).Select(line =>
        string.Format(line.Alpha < 1 ? "({0}){1}" : "{0}{1}", line.Find<Label>()!.Text, line.FindAll<CheckMark>(hidden: false).Any() ? "+" : "")));

    public void Dispose() => _loop.Dispose();

    [Fact]
    public void The_buttons_move_the_path_and_its_mark()
    {
        var path = new ProgressionPath(new Trip { Steps = [new Trip { Steps = [new Place("Paris"), new Place("Rome")] }] }, "0");
        Open(path);
        // The path stands on the branch 0, so no leaf carries the mark yet.
        Assert.Equal("Paris Rome", Lines);
        Press("Unpack", "0:0", "Paris+ Rome");
        Press("+", "0:1", "Paris Rome+");
        Press("-", "0:0", "Paris+ Rome");
        Press("Close", "0", "Paris Rome");

        void Press(string button, string way, string lines)
        {
            _player.Tap(button);
            Assert.Equal((way, lines), (path.PathAsString(), Lines));
            Assert.True(_player.Sees(way));
        }
    }

    [Fact]
    public void A_tap_completes_a_leaf_and_unlocks_the_next_and_another_takes_it_back()
    {
        var visit = new Visit { Steps = [new Place("Gate"), new Locked("Tower")] };
        // Tower waits for step 0, so it is dimmed until Gate is completed and again once that is
        // taken back.
        Open(new OpenEndedProgressionPath(new Trip { Steps = [visit] }, ["0"], []));
        Assert.Equal("Gate (Tower)", Lines);
        TapFirstLeaf();
        Assert.Equal("Gate+ Tower", Lines);
        TapFirstLeaf();
        Assert.Equal("Gate (Tower)", Lines);
    }

    void TapFirstLeaf() => _player.Tap(_menu.FindAll<ProgressionPathDevMenuItemView>(hidden: false).First());

    /// Unfolds branch within branch until leaves show.
    void Open(IProgressionPath path)
    {
        var tab = new ProgressionDevMenuTabController();
        var data = tab.GetTabData();
        tab.Init(path);
        _menu = DevTab.Open(data, _player);
        Assert.Equal("", Lines);
        // Each tap reveals a button one level deeper, found at index depth, and the wait gives the
        // unfolding time. Should no button be left, ElementAt throws and ends the loop.
        for (var depth = 0; Lines == ""; depth++)
        {
            _player.Tap(_menu.FindAll<MarkButton>(hidden: false).ElementAt(depth));
            _player.Wait(0.5f);
        }
    }

    class Trip : InheritableProgressionScriptableObject<IProgressionStep>;

    sealed class Visit : Trip, IOpenEndedProgressionStep;

    class Place(string name) : IProgressionStep
    {
        public override string ToString() => name;
    }

    sealed class Locked(string name) : Place(name), IUnlockingProgressionStep
    {
        public int[] UnlockIndices() => [0];
    }
}
