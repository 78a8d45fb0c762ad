namespace Vistrel;

/// A row with several buttons, which tells the one that was tapped last.
public interface IMultiButtonClickableItemView<TButtonType>
{
    TButtonType GetClickedButtonType();
}

/// The same with numbered buttons.
public interface IMultiButtonClickableItemView
{
    int GetClickedButtonType();
}
