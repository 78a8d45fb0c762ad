/*
 * Turns the next tap on a list into a task that a screen can await, on request with the tapped
 * button.
 */
namespace Vistrel;

public static class ClickableItemViewPoolExtensions
{
    /// <summary>
    /// Each lambda asks for OnClickAction anew, as a ref cannot be captured.
    /// </summary>
    public static Task<TView> OnItemClickedAsync<TView>(this IClickableItemViewPool<TView> pool, CancellationToken token) =>
        Tasks.Next<TView>(listener => pool.OnClickAction() += listener, listener => pool.OnClickAction() -= listener, token);

    /// Also tells which button of the row it was.
    public static async Task<(TView View, TButton Button)> OnItemClickedAsync<TView, TButton>(this IClickableItemViewPool<TView> pool, CancellationToken token)
        where TView : IMultiButtonClickableItemView<TButton>
    {
        var view = await pool.OnItemClickedAsync(token);
        return (view, view.GetClickedButtonType());
    }

    /// The button is 0 for rows that have only one.
    public static async Task<(TView View, int Button)> OnMultiButtonTypeItemClickedAsync<TView>(this IClickableItemViewPool<TView> pool,
        CancellationToken token)
    {
        var view = await pool.OnItemClickedAsync(token);
        // Rows that implement just the generic interface also give 0, since the cast looks for the
        // one without a type parameter.
        return (view, (view as IMultiButtonClickableItemView)?.GetClickedButtonType() ?? 0);
    }
}
