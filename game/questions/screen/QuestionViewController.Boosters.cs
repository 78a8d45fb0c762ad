namespace Wendlow;

/// What helps with one question. In play that is the shield, which a wrong answer uses by itself.
partial class QuestionViewController
{
    public const string Shield = "ShieldItemConfig", NoCapShield = "NoCapShieldItemConfig";
    public const string RedoBooster = "RedoBoosterItemConfig", BombBooster = "BombBoosterItemConfig", ShuffleBooster = "ShuffleBoosterItemConfig";

    /// Wrong answers that will be forgiven in this question.
    int _redoTokens;

    public CappedItemConfig ShieldItemConfig { get; set; } = null!;

    /// The boosters that stand in the row. Shields fly from there, so the shield is one of them.
    public ItemConfigList BoosterConfigList { get; set; } = new();

    IReadOnlyList<BoosterItemView> BoosterViews => View.BoosterItemViewPool.GetItemViews();

    public void Reset()
    {
        SetBoosters(BoosterItemView.State.Enabled);
        _redoTokens = 0;
    }

    /// Pays one of this type and lets it work. Nothing happens when the player has none, or when it is of no use now.
    public async Task BoosterUsed(IEconomyItem economyItem)
    {
        var type = economyItem.TypeName;
        var fresh = !CurrentQuestion.UsedBoosterOnThisQuestion;
        switch (type)
        {
            case RedoBooster when fresh && Pay(type):
                MarkQuestion();
                _redoTokens++;
                break;
            case BombBooster when fresh && Pay(type):
                MarkQuestion();
                HideTwoWrongAnswers();
                break;
            case ShuffleBooster when _economy.CanRemove(One(type)):
                await Shuffle();
                break;
            case Shield or NoCapShield when Pay(type):
                MarkQuestion();
                _redoTokens++;
                await AnimateBoosterUsed(type, Shield);
                break;
        }
    }

    public async Task AnimateBoosterUsed(string typeName, string parentTypeName)
    {
        var from = BoosterViews.First(booster => booster.TypeName == parentTypeName);
        var copy = from.AddCopy(CollectVisualsHandle.GetVisualConfig(One(typeName))?.Icon);
        try
        {
            copy.ScaleTo(3, 0.6f);
            await copy.JumpTo(View.BoosterUsedTargetTransform.WorldPosition, 0.7f, 1, 0.6f, Ease.InOutSine).Ended.WaitAsync(Token);
            await copy.ScaleTo(0, 0.2f, Ease.InBack).Ended.WaitAsync(Token);
        }
        finally
        {
            copy.Destroy();
        }
    }

    /// Takes the place of the question that is asked now.
    public async Task AddNewQuestion(WendlowQuestion data)
    {
        data.Difficulty = QuestionDifficulty;
        data.UsedBoosterOnThisQuestion = CurrentQuestion.UsedBoosterOnThisQuestion;
        _questions[_currentQuestionIndex % _questions.Count] = data;
        await LoadQuestion(data);
        await FillCard();
        _questionCardView.TurnUp();
    }

    void InitBoosterRow(QuestionView view) => view.BoosterItemViewPool.SetForEach(BoosterConfigList.GetItems(), (type, booster) =>
    {
        booster.SetCombinedItemConfig((type as CappedItemConfig)?.CombinedItemConfig);
        booster.Init(_economy, type);
    });

    /// Capped shields are used first, which makes room for new ones.
    Task UseShield() => BoosterUsed(_economy.AmountOf(ShieldItemConfig) >= 1 || ShieldItemConfig.CombinedItemConfig is not { } extra
        ? ShieldItemConfig.Create(1)
        : extra.Create(1));

    Task GiveAndUse(string typeName)
    {
        _economy.AddItem(One(typeName));
        return BoosterUsed(One(typeName));
    }

    /// Brings another question, with the whole time. It costs nothing when none comes.
    async Task Shuffle()
    {
        CancelTimer();
        var locale = WendlowDataManager.CurrentLocale;
        var question = await (HasJob ? _dataManager.GetJobQuestion(locale, _jobItemConfig!.Id) : _dataManager.GetCityQuestion(locale, _cityConfig.CityId));
        if (question != null && Pay(ShuffleBooster))
        {
            await View.Disappear();
            await AddNewQuestion(question);
            await View.Appear();
        }
        StartTimerIfEnabled();
    }

    void HideTwoWrongAnswers()
    {
        var wrong = View.AnswerViews.Where(card => card.Index != _correctAnswer).ToArray();
        Game.Chance.Shuffle(wrong);
        foreach (var card in wrong.Take(2))
            card.SetState(QuestionAnswerState.Hidden);
    }

    IEconomyItem One(string typeName) => _economy.GetFactory(typeName)!.Create(1);

    bool Pay(string typeName)
    {
        var price = One(typeName);
        if (!_economy.CanRemove(price))
            return false;
        _economy.RemoveItem(price);
        return true;
    }

    void MarkQuestion()
    {
        CurrentQuestion.UsedBoosterOnThisQuestion = true;
        SetBoosters(BoosterItemView.State.Disabled);
    }

    void SetBoosters(BoosterItemView.State state)
    {
        foreach (var booster in BoosterViews)
            booster.UpdateState(state);
    }
}
