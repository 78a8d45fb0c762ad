namespace Wendlow.Server;

/// Jobs, sights, souvenirs and questions as they stand in lists of their own. All are equally likely, and how players answer is not counted.
partial class Records
{
    const int EvenWeight = 1;

    public static object PoolEntry(Question question) => new { question_id = question.Id, weight = EvenWeight };

    public static object JobWeight(Job job) => new { job_id = job.Id, weight = EvenWeight };

    /// Jobs that ask the same questions are one trade.
    public object JobConfig(Job job) => new
    {
        id = job.Id,
        name = _words.Of(job, job.Name),
        category_id = job.Questions.Id,
        category_name = _words.Of(job, job.Name),
        weight = EvenWeight,
    };

    public object Sight(Landmark landmark, int position) => new
    {
        id = landmark.Id,
        name = _words.Of(landmark, landmark.Name),
        order_number = position + 1,
        image_url = Picture(landmark.Picture),
        short_description = _words.Of(landmark, landmark.Intro[0]),
        description = string.Join(' ', _words.Of(landmark, landmark.Intro)),
    };

    public object ShopItem(Souvenir souvenir) => new
    {
        id = souvenir.Id,
        name = _words.Of(souvenir, souvenir.Name),
        image_url = Picture(souvenir.Picture),
        item_type = "souvenir",
        item_buy_description = _words.Of(souvenir, souvenir.Text),
    };
}
