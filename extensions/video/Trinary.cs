namespace Olvix;

public enum TrinaryState
{
    False = -1,
    Neutral = 0,
    True = 1,
}

/// Yes, no, or not said yet. The operator `!` is true of all but a yes.
public readonly record struct Trinary(TrinaryState State)
{
    public static implicit operator Trinary(bool value) => new(value ? TrinaryState.True : TrinaryState.False);

    public static implicit operator Trinary(TrinaryState state) => new(state);

    public static bool operator !(Trinary value) => value.State != TrinaryState.True;

    public override string ToString() => State.ToString();
}
