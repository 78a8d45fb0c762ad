namespace Wendlow;

/// One card of a pile, which can come up to the player and turn round.
public sealed class CardItemView : Node3D
{
    public static readonly Vector2 Size = new(0.74f, 1);

    static readonly Vector3 FaceUp = Vector3.Zero, FaceDown = new(0, 0, 180);

    public CardItemView(Picture face, Picture? back = null)
    {
        CardMeshGenerator = Card(back);
        CardMeshGenerator.Generate(face);
        Add(CardMeshGenerator);
    }

    public ProfileMeshGenerator CardMeshGenerator { get; }

    /// Gets ready to make such cards, beside the main thread.
    public static Task Prepare(Picture face, Picture? back = null) => Card(back).Prepare(face);

    /// Shows its other side.
    public void FlipCard() => CardMeshGenerator.TurnTo(FaceDown, 0.35f, Ease.InOutCubic);

    /// In front of the player it needs no lamp.
    public void TakeCard() => CardMeshGenerator.IgnoreLight = 1;

    public void ResetAnim(bool ignoreLight)
    {
        CardMeshGenerator.StopMoves();
        CardMeshGenerator.Angles = FaceUp;
        CardMeshGenerator.Position = Vector3.Zero;
        CardMeshGenerator.Scale = Vector3.One;
        CardMeshGenerator.IgnoreLight = ignoreLight ? 1 : 0;
    }

    static ProfileMeshGenerator Card(Picture? back) => new() { GeneratedRect = Size, Casts = false, BacksideSprite = back };
}
