namespace Pallmere.Game.Hud;

/// <summary>One of the two bars in <see cref="EnergyBarHudView"/>.</summary>
public sealed class EnergyView : Component
{
    [UiRef(Own = true)] public CurrencyBarHudView CurrencyBarHudView = null!;
    [UiRef(Own = true)] public TooltipSource TooltipSource = null!;
    [UiRef] public TimerView EnergyCooldownView = null!;

    /// <summary>The feature that unlocks the energy, or None if the player has it from the start.</summary>
    public Key FeatureUnlock;

    private IEnergyViewService? _service;

    public void Show(bool isShown, Key energy, IEnergyViewService service)
    {
        // Starting again would interrupt a bar that is still counting.
        var goesOn = _service == service && SceneObject.ActiveSelf;
        SceneObject.ActiveSelf = isShown;
        if (!isShown || goesOn)
            return;
        _service = service;
        CurrencyBarHudView.CurrencyKey = energy;
        TooltipSource.ZoneTypeSource = energy;
        CurrencyBarHudView.Init<ZoneEnergyChangedEvent>(service.GetMaxEnergy);
    }

    public void UpdateEnergyTimer(bool shouldShow, DateTime now)
    {
        var isShown = shouldShow && _service is { IsActive: true } && _service.GetMissingEnergy() > 0;
        EnergyCooldownView.SceneObject.ActiveSelf = isShown;
        if (isShown)
            EnergyCooldownView.UpdateTimer(_service!.GetDurationToNextEnergyGeneration(now));
    }

    protected override void OnDisabled() => _service = null;
}
