namespace Wendlow;

partial class Assets
{
    public QuestionAssets Questions => field ??= new(_all, this);
}

/// The question screen, and how the types of questions are dressed.
public sealed class QuestionAssets(Catalogue assets, Assets all)
{
    public QuestionViewController QuestionScreen => assets.Get<QuestionViewController>(it =>
    {
        it.Assets = all;
        it.QuestionTypeData =
        [
            new CityQuestionTypeData(Hues.Go, Hues.Info, Hues.Event, Hues.Gold, Hues.Mythic),
            new QuestionTypeData(QuestionType.LandmarkQuestion, "", Hues.Title),
            new QuestionTypeData(QuestionType.VSQuestion, "", Hues.Alert),
            new QuestionTypeData(QuestionType.DailyQuestion, "QuestionType/DailyQuestion", Hues.Gold),
            new QuestionTypeData(QuestionType.AttackQuestion, "", Hues.Alert),
            new QuestionTypeData(QuestionType.StarDestinationQuestion, "", Hues.Event),
            new QuestionTypeData(QuestionType.WorldQuestion, "QuestionType/WorldQuestion", Hues.Info),
        ];
    });

    public QuestionDifficultyMapping DifficultyMapping => assets.Get<QuestionDifficultyMapping>();

    public ReportQuestionViewController ReportScreen => assets.Get<ReportQuestionViewController>();
}
