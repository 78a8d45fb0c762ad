namespace Bench.Measurements;

/// A ranking that is filled anew in every frame, each time with everybody one place further on.
sealed class RowsRefilled : FrameMeasurement
{
    readonly int[] _players = new int[50];
    readonly ItemViewPool<RichRow> _rows;
    readonly Column _list = new(Gaps.S) { Padding = Gaps.L };

    public RowsRefilled() => _rows = new(_list, () => new RichRow());

    public override string Name => "50 rich rows refilled";

    protected override Node2D Build() => new Node2D { Children = [new Table(), new ScrollView { Content = _list }] };

    protected override void Before(int frame, GameLoop loop)
    {
        for (var i = 0; i < _players.Length; i++)
            _players[i] = frame + i;
        _rows.SetForEach(_players, static (player, row) => row.Init(player, player % 50));
    }
}
