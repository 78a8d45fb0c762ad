namespace Wendlow;

/// Tells of one local.
public sealed class PersonInfoViewController : ManagedViewController<PersonInfoView>
{
    Economy _economy = null!;
    HelpCityPersonItemConfig _config = null!;
    CityConfig _cityConfig = null!;

    public PersonInfoViewController() => ViewLoader = ViewLoader.Template(() => new PersonInfoView());

    public void Init(Economy economy, HelpCityPersonItemConfig config, CityConfig cityConfig)
    {
        _economy = economy;
        _config = config;
        _cityConfig = cityConfig;
    }

    public override void InitView(PersonInfoView view)
    {
        view.Title = Terms.Format("HelpCityPerson/InfoTitle", _config.Name, _cityConfig.CityName);
        view.Init(_economy, _config).Forget();
    }

    public override Task InternalPush(FlowStack stack, PersonInfoView view, CancellationToken token) =>
        RunActions(actions => actions.Add(ActionNames.Close, view.BackButton.OnClickAsync, Close));
}
