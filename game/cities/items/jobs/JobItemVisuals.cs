/*
 * Joins a job's name and picture address to a template; it loads nothing itself, so `Icon` stays
 * the template's.
 */
namespace Wendlow;

/// Name and picture of a job.
public sealed class JobItemVisuals : TemplatedVisuals
{
    public JobItemVisuals(string? name, IItemVisualConfig template, string? imageURL) : base(template)
    {
        SetName(name);
        BackgroundURL = imageURL;
    }

    public string? BackgroundURL { get; }

    public void SetName(string? name)
    {
        SingularName = name ?? "";
        Description = SingularName;
    }
}
