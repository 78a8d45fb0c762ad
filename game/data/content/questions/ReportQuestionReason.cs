namespace Wendlow;

/// Something that can be wrong with a question.
public sealed class ReportQuestionReason : ITypedObject
{
    /// As the service knows it.
    public string Reason { get; set; } = "";

    public string I2Reason => Terms.Get("ReportQuestion/Reason" + Reason);

    public string TypeName => nameof(ReportQuestionReason);
}
