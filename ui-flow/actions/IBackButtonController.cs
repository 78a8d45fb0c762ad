namespace Vistrel;

/// A back button on the screen. A screen calls `Init` when it fills its view, shows and hides it with the view, and offers its click in each pass.
public interface IBackButtonController
{
    void Init();
    void Show();
    void Hide();
    Task WaitForClickBack(CancellationToken token);
}
