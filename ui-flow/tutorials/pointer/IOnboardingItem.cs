namespace Vistrel;

/// Something with which a tutorial singles out a thing on the screen.
public interface IOnboardingItem
{
    /// Around an area; X and Y are its middle, counted from the middle of the canvas.
    void Display(Rect rect);

    /// Around the place at which a thing in the scene is seen.
    void Display(Node transform, Vector2 size);

    /// Around a part of the interface.
    void Display(Node2D rectTransform);

    void Hide();
}
