/*
 * Picks questions for categories, cities, jobs and days, and stores the reports players send about
 * them. Each request first gathers a box of questions, with `OfCategory`, `OfCity` or `OfJob`;
 * `Draw` then shuffles it by the form's seed and `Many` or `One` shapes the result. The requests
 * for ids skip the draw and return the whole box.
 */
using System.Globalization;

namespace Wendlow.Server;

/// Asks the questions. The same seed draws the same ones, so that a repeated request changes nothing.
sealed class QuestionApi(GameContent content, Media media, Documents documents, TimeProvider clock)
{
    const string Reports = "reports";
    const int LongestReport = 500;
    const int MostReports = 10000;

    /// <summary>
    /// The day that gets the first of the daily questions.
    /// </summary>
    static readonly DateOnly FirstDay = new(2025, 2, 1);

    /// <summary>
    /// Ids must be unique across all categories, or building this dictionary throws.
    /// </summary>
    readonly Dictionary<long, Question> _questions = content.Questions.Values.SelectMany(it => it.Questions).ToDictionary(it => it.Id);

    /// <summary>
    /// The category must exist and hold at least one question: `OfDay` divides by its length, and
    /// `Draw` falls back on it.
    /// </summary>
    readonly Question[] _daily = [.. content.Questions["daily"].Questions];

    public Dictionary<string, Func<Form, Reply>> Endpoints => new()
    {
        ["get_category_question_ids.php"] = form => new(OfCategory(form).Select(it => it.Id)),
        ["get_question.php"] = form => One(form, _questions.GetValueOrDefault(form.Number("question_id"))),
        ["get_category_questions.php"] = form => Many(form, OfCategory(form)),
        ["get_city_question.php"] = form => One(form, Draw(form, OfCity(form), 1)[0]),
        ["get_job_questions.php"] = form => Many(form, OfJob(form)),
        ["get_job_question.php"] = form => One(form, Draw(form, OfJob(form), 1)[0]),
        ["get_city_questions.php"] = form => new(OfCity(form).Select(Records.PoolEntry)),
        ["get_job_question_ids.php"] = form => new(OfJob(form).Select(Records.PoolEntry)),
        ["get_daily_question.php"] = form => One(form, OfDay(form.Text("date"))),
        ["report_question.php"] = Report,
    };

    /// <summary>
    /// An unknown category gives an empty box: its list of ids is then empty, but a draw from it
    /// brings daily questions.
    /// </summary>
    IEnumerable<Question> OfCategory(Form form) => content.Questions.Values.FirstOrDefault(it => it.Id == form.Number("category_id"))?.Questions ?? [];

    /// Jobs of the same trade take turns with its questions.
    IEnumerable<Question> OfJob(Form form)
    {
        var jobs = content.Cities.SelectMany(it => it.Jobs).ToList();
        if (jobs.Find(it => it.Id == form.Number("job_id")) is not { } job)
            return [];
        // The job's place among those sharing its questions decides which share it gets. If
        // `Turns` were 3, the fifth such job, at index 4, would have turn 1 and get the questions
        // at 1, 4, 7 and so on.
        var turn = jobs.FindAll(it => it.Questions == job.Questions).IndexOf(job) % Job.Turns;
        return job.Questions.Questions.Where((_, place) => place % Job.Turns == turn);
    }

    IEnumerable<Question> OfCity(Form form) => content.CityOf(form.Number("location_id")) is { } city
        ? [.. city.Easy.Questions, .. city.Medium.Questions, .. city.Hard.Questions]
        : [];

    /// Everybody is asked the same. The date reads yyMMdd.
    Question? OfDay(string date)
    {
        if (!DateOnly.TryParseExact(date, "yyMMdd", CultureInfo.InvariantCulture, DateTimeStyles.None, out var day))
            return null;
        // Days before the first leave a negative remainder, which the next line lifts back into
        // range. With 30 questions, 31 January 2025 gives -1 and so index 29.
        var number = (day.DayNumber - FirstDay.DayNumber) % _daily.Length;
        return _daily[number < 0 ? number + _daily.Length : number];
    }

    /// Where there is nothing to draw from, the questions of the days help out: a turn must not end without one.
    Question[] Draw(Form form, IEnumerable<Question> box, long amount)
    {
        Question[] questions = [.. box];
        if (questions.Length == 0)
            questions = [.. _daily];
        // The result depends on the order of the box as well as on the seed, so the box must be
        // built in the same order each time.
        new Random((int)form.Number("seed")).Shuffle(questions);
        // A picture comes again only when all others have been shown.
        var varied = questions.GroupBy(it => it.Picture).SelectMany(same => same.Index()).OrderBy(it => it.Index).Select(it => it.Item);
        // The questions are sorted by their place within their picture's group: pictures A, A, B
        // come out as A, B, A. At least one is taken even if the form asks for 0, so callers may
        // read index 0; asking for 50 out of 20 gives 20.
        return [.. varied.Take((int)Math.Clamp(amount, 1, questions.Length))];
    }

    Reply Many(Form form, IEnumerable<Question> box) => new(Draw(form, box, form.Number("questions")).Select(new Records(content, media, form).Question));

    Reply One(Form form, Question? question) =>
        new(new Records(content, media, form).Question(question ?? throw new Refusal(Refused.NotFound, "there is no such question")));

    Reply Report(Form form)
    {
        form.Adds(Reports, MostReports);
        documents.Append(Reports, new()
        {
            ["Question"] = form.Number("q"),
            ["Language"] = form.Number("l"),
            ["Reasons"] = Texts.Clean(form.Text("r"), LongestReport),
            ["At"] = clock.GetUtcNow().ToUnixTimeSeconds(),
        }, MostReports);
        return new(true);
    }
}
