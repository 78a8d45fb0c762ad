namespace Engine;

/// What `follow.glsl` does with a part of a mesh while the viewer moves, so that hundreds of cards can stay one mesh. The numbers must match its own.
public enum Follow
{
    None,
    /// Leans back and turns to the viewer.
    Card,
    /// Only turns.
    Disc,
    /// Like a card, and sways.
    Tree,
    /// Leans back but keeps its side.
    Prop,
    /// Falls, and begins anew at the top.
    Flake,
    /// Like a prop, and drifts.
    Cloud,
}
