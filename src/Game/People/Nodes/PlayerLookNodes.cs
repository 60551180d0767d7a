namespace Pallmere.Game.People;

/// <summary>Dresses the loaded view in the clothes that the player has chosen, adapted to the weather.</summary>
public sealed class PlayerCustomizationStateChart : BaseStateChart
{
    [Install] public IWeatherEffectsService WeatherEffectsService = null!;

    public required BaseStateChart CustomizationAppliedStateChart { get; init; }

    public float PlayerScale { get; init; } = 1.3f;

    protected override void CreateNestedStateChart(
        IStateChartEditor editor, IStateChartStateEditor init, IStateChartStateEditor success, IStateChartStateEditor fail)
    {
        var applied = editor.State("CustomizationApplied");
        init.Transition().Target(applied);
        applied.Entry(ApplyCustomization);
        applied.EventEffect<ZoneCharacterChangedCustomizationEvent>(_ => ApplyCustomization());
        applied.EventEffect<WeatherChangedEvent>(_ => ApplyCustomization());
        applied.NestWithResult(CustomizationAppliedStateChart, success, fail);
    }

    private void ApplyCustomization()
    {
        var (view, wardrobe) = (WorldObject.LoadedView!, InfoService.Player.Customization);
        var overrides = WeatherEffectsService.GetActiveWeatherSetting()?.PlayerCustomizationOverrides ?? [];
        var look = overrides.Aggregate(wardrobe.Customization, wardrobe.GetAlteredCustomization);
        view.Transform.LocalScale = new Vector3(PlayerScale);
        foreach (var figure in view.GetAllInChildren<CharacterCustomizationView>())
            figure.ApplyCustomizationSet(look);
    }
}

/// <summary>Runs the child for the gender of the player's character, and chooses again whenever its look changes.</summary>
public sealed class PlayerGenderStateChart : BaseStateChart
{
    public required BaseStateChart Female { get; init; }

    public required BaseStateChart Male { get; init; }

    protected override void CreateNestedStateChart(
        IStateChartEditor editor, IStateChartStateEditor init, IStateChartStateEditor success, IStateChartStateEditor fail)
    {
        var gender = editor.Choice("GenderChoice");
        init.Transition().Target(gender);
        gender.Transition().Condition(() => InfoService.Player.Customization.IsFemale).Target(Branch("FemaleState", Female));
        gender.Transition().ElseCondition().Target(Branch("MaleState", Male));

        IStateChartStateEditor Branch(string name, BaseStateChart child)
        {
            var state = editor.State(name).NestWithResult(child, success, fail);
            state.Event<ZoneCharacterChangedCustomizationEvent>().Target(gender);
            state.Exit(DeactivateView);
            return state;
        }
    }

    private void DeactivateView()
    {
        if (WorldObject.IsAlive() && WorldObject.LoadedView.IsAlive())
            WorldObject.LoadedView.ActiveSelf = false;
    }
}
