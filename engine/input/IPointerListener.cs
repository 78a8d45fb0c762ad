namespace Engine;

public enum PointerSignal
{
    Down,
    Up,
    Enter,
    Exit,
}

/// A node that hears what the pointer does to its parent, right after the parent itself. Such a parent takes every press.
public interface IPointerListener
{
    void Hear(PointerSignal signal);
}
