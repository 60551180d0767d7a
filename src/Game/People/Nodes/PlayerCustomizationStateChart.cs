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
        var view = WorldObject.LoadedView!;
        var wardrobe = InfoService.Player.Customization;
        var overrides = WeatherEffectsService.GetActiveWeatherSetting()?.PlayerCustomizationOverrides ?? [];
        var look = overrides.Aggregate(wardrobe.Customization, wardrobe.GetAlteredCustomization);
        view.Transform.LocalScale = new Vector3(PlayerScale);
        foreach (var figure in view.GetAllInChildren<CharacterCustomizationView>())
            figure.ApplyCustomizationSet(look);
    }
}
