namespace Wendlow;

/// Cash that flies from a button to the local for whom it was paid.
public sealed class LocalsInvestmentEffect : Node2D
{
    static readonly Burst Notes = new() { Pictures = [Icons.Cash], Count = 10, Life = (0.6f, 0.85f), Size = (60, 80), Speed = (200, 600), Spin = (-90, 90) };

    readonly Particles _notes;

    public LocalsInvestmentEffect()
    {
        Anchor = Anchor.Center;
        Size = Vector2.Zero;
        Free = true;
        Layer = Layers.Prizes;
        _notes = new(Notes) { Anchor = Anchor.Center, Pull = Add(new Node2D { Anchor = Anchor.Center, Size = Vector2.Zero }) };
        Add(_notes);
    }

    public Node2D ParticleAttractor { get => _notes.Pull!; set => _notes.Pull = value; }

    protected override void Start() => _notes.Play();
}
