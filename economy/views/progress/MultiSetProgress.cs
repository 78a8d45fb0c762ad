/*
 * Hands one share to several displays in list order, skipping null entries.
 */
namespace Tallymar;

public sealed class MultiSetProgress(params IReadOnlyList<ISetProgress?> childSetProgresses) : ISetProgress
{
    public void SetProgress(float t)
    {
        foreach (var child in childSetProgresses)
            child?.SetProgress(t);
    }
}
