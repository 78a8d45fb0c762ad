namespace Wendlow;

/// One card of a pile, which can come up to the player and turn round.
public sealed class CardItemView : Node3D
{
    public static readonly Vector2 Size = new(0.74f, 1);

    /// How far it bends in the middle of its turn, as if it were held at both edges.
    const float Bend = 0.6f, TurnSeconds = 0.35f;

    static readonly Vector3 FaceUp = Vector3.Zero;

    public CardItemView(Picture face, Picture? back = null)
    {
        CardMeshGenerator = Card(back);
        CardMeshGenerator.Generate(face);
        Add(CardMeshGenerator);
    }

    public ProfileMeshGenerator CardMeshGenerator { get; }

    Clip Flip => field ??= MakeFlip(Curl);

    public static Task Prepare(Picture face, Picture? back = null) => Card(back).Prepare(face);

    public void FlipCard() => this.CrossFade(Flip, 0.2f);

    /// Held up to the player, the card shows its own colours, whatever the light on the board is.
    public void TakeCard() => CardMeshGenerator.IgnoreLight = 1;

    public void ResetAnim(bool ignoreLight)
    {
        this.StopClip();
        Curl(0);
        CardMeshGenerator.Angles = FaceUp;
        CardMeshGenerator.Position = Vector3.Zero;
        CardMeshGenerator.Scale = Vector3.One;
        CardMeshGenerator.IgnoreLight = ignoreLight ? 1 : 0;
    }

    Clip MakeFlip(Action<float> curl) => new Clip("CardFlipPresent", TurnSeconds)
        .Track(0, TurnSeconds, roll => CardMeshGenerator.Angles = new(0, 0, roll), 0, 180, Ease.InOutCubic)
        .Track(0, TurnSeconds / 2, curl, 0, Bend, Ease.OutSine)
        .Track(TurnSeconds / 2, TurnSeconds, curl, Bend, 0, Ease.InSine);

    void Curl(float bend)
    {
        CardMeshGenerator.Curvature = new(bend, 0);
        CardMeshGenerator.UpdateCurvature();
    }

    static ProfileMeshGenerator Card(Picture? back) => new() { GeneratedRect = Size, Casts = false, BacksideSprite = back };
}
