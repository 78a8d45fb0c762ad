namespace Wendlow;

/// What a traveller takes along for a pass: one large thing, two small ones at its sides, and one over it.
public sealed class PassLuggage : Node2D
{
    public PassLuggage(string large, string left, string right, string above)
    {
        Size = new(840, 560);
        Pivot = new(0.5f, 0);
        Touchable = false;
        Children = [new Rays { Anchor = Anchor.Center, Size = new(1100) }];
        Put(above, 0.84f, 270, 250);
        Put(large, 0.5f, 10, 460);
        Put(left, 0.16f, 0, 270);
        Put(right, 0.83f, 0, 240);
    }

    void Put(string name, float across, float rise, float size) => Add(new Image(Picture.Shipped(name))
    {
        Anchor = Anchor.At(across, 0),
        Pivot = new(0.5f, 0),
        Offset = new(0, rise),
        Size = new(size),
        DieCut = true,
        Solid = false,
    });
}
