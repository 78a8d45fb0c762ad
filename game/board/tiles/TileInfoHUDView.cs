namespace Wendlow;

/// Says for a moment what a tile is for, in a bubble that stays over it while the board is moved. The last tile that was asked for counts.
public sealed class TileInfoHUDView : Node3D
{
    const float Transition = 0.3f, Width = 440, TailLength = 36;

    /// Milliseconds in which the text can be read.
    const int Reading = 1800;

    readonly Bubble _bubble = new() { Anchor = Anchor.Center, Pivot = new(0.5f, 0), Offset = new(0, TailLength), Width = Width };
    readonly Panel3D _panel;
    Routine? _showing;
    int _tile = -1;

    public TileInfoHUDView()
    {
        _panel = new(new Node2D { Size = default, Children = [_bubble] }) { Grows = false, Active = false };
        Add(_panel);
    }

    /// A tile that is being explained is not explained again. The bubble floats above whoever is so high.
    public void ShowInfo(BoardGameTileView tile, string text, float above = 0)
    {
        if (_panel.Active && _tile == tile.GetItem()!.Id)
            return;
        _showing?.Stop();
        _tile = tile.GetItem()!.Id;
        _bubble.Label.Text = text;
        _panel.WorldPosition = tile.SurfaceTransform(willCollect: false).WorldPosition + new Vector3(0, above * BoardGameTileView.TileWidth, 0);
        _panel.Active = true;
        _showing = Run(Show);
    }

    /// At the edge of the screen only the tail stays over the tile.
    protected override void Arranged()
    {
        if (!_panel.Active)
            return;
        var place = _panel.Content.Shift.X;
        var most = (Canvas.Width - Width) / 2 - Gaps.S;
        var aside = Math.Clamp(place, -most, most) - place;
        _bubble.Shift = new(aside, 0);
        _bubble.Tip = new(Width / 2 - aside, _bubble.Area.Height + TailLength);
    }

    async Task Show(CancellationToken token)
    {
        _bubble.StopMoves();
        _bubble.Scale = Vector2.Zero;
        _bubble.ScaleTo(1, Transition, Ease.OutBack);
        await Game.Delay(Reading, token);
        await _bubble.ScaleTo(0, Transition, Ease.InBack).Ended.WaitAsync(token);
        _panel.Active = false;
    }
}
