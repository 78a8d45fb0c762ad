namespace Engine;

/// Keys of the keyboard. Letters and digits have the number of their upper-case character, also those without a name here: B is `Key.A + 1`.
public enum Key
{
    Space = 32,
    One = 49,
    A = 65,
    C = 67,
    D = 68,
    P = 80,
    R = 82,
    V = 86,
    X = 88,
    Escape = 256,
    Enter = 257,
    Tab = 258,
    Backspace = 259,
    Delete = 261,
    Right = 262,
    Left = 263,
    Down = 264,
    Up = 265,
    Home = 268,
    End = 269,
}
