/*
 * Moves a scroll view whose rows are all built beforehand, none of them pooled, so the number of
 * rows is what sets the two sealed classes apart. Build fills _list once, and Before then only
 * changes its position.
 */
namespace Bench.Measurements;

/// A list that flies under the finger. A long one must cost no more than a short one.
abstract class RowsFlung(int rows) : FrameMeasurement
{
    readonly ScrollView _list = new();

    public override string Name => $"{rows} rows flung";

    protected override Node2D Build()
    {
        _list.Content = new Column(Gaps.S) { Padding = Gaps.L, Children = [.. Enumerable.Range(1, rows).Select(Row)] };
        return new Node2D { Children = [new Table(), _list] };
    }

    protected override void Before(int frame, GameLoop loop)
    {
        // One round takes 240 frames, and the position rises from 0 to 1 and falls again: frame 60
        // gives 0.5, and frame 180 gives 2 - 1.5 = 0.5 on the way back. The float divisor keeps
        // the fractions.
        var way = frame % 240 / 120f;
        _list.Position = new(0, way < 1 ? way : 2 - way);
    }

    static Card Row(int place) => new()
    {
        Children =
        [
            new Row(Gaps.M)
            {
                Children =
                [
                    new Label { Text = place.ToString(), Style = Fonts.Number, Width = 90 },
                    new Avatar { Face = Picture.Shipped("woman-curly-hair") },
                    new Label { Text = "Somebody", Style = Fonts.Body, Grow = 1 },
                    new Image(Icons.EventScore) { Size = new(50) },
                    new Label { Text = (5000 - place).ToString(), Style = Fonts.Number },
                ],
            },
        ],
    };
}

sealed class FewRowsFlung() : RowsFlung(50);

sealed class ManyRowsFlung() : RowsFlung(1000);
