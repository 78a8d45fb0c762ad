namespace Wendlow;

/// What a piece holds up over its head for a moment: the tile on which it has landed, or how it has answered.
sealed class PieceSign : Node3D
{
    const float Lasting = 1.8f;

    readonly Image _picture = new() { DieCut = true, Solid = false, Size = new(46) };
    readonly Panel3D _panel;

    public PieceSign() => _panel = Add(new Panel3D(new Node2D { Size = default, Children = [_picture] }) { Active = false });

    public void ShowResult(bool correct) => Show(Picture.Shipped(correct ? "check-mark-button" : "cross-mark"));

    public void Show(Picture picture)
    {
        _picture.StopMoves();
        _picture.Picture = picture;
        _picture.Anchor = Anchor.Center;
        _picture.Scale = Vector2.Zero;
        _panel.Active = true;
        _picture.ScaleTo(1, 0.3f, Ease.OutBack);
        _picture.ScaleTo(0, 0.2f, Ease.InBack, Lasting).Then(Hide);
    }

    public void Hide() => _panel.Active = false;
}
