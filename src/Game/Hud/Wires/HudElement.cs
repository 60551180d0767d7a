namespace Pallmere.Game.Hud;

/// <summary>A row of the table of HUD elements. Elements without a template are left out.</summary>
public sealed class HudElement
{
    private readonly List<Func<bool>> _conditions = [];
    private HudStages _stages = HudStages.Played;

    internal HudElement(UiViewType view) => View = view;

    public UiViewType View { get; }

    internal bool IsTop { get; private set; }

    public HudElement On(HudStages stages)
    {
        _stages = stages;
        return this;
    }

    /// <summary>Adds a condition, which is checked each time the main HUD opens.</summary>
    public HudElement When(Func<bool> condition)
    {
        _conditions.Add(condition);
        return this;
    }

    /// <summary>Makes the element a part of the top of the HUD, which stays visible in some modes.</summary>
    public HudElement AtTop()
    {
        IsTop = true;
        return this;
    }

    public bool IsShownOn(ZoneStageType stage) => _stages.Has(stage) && _conditions.TrueForAll(static holds => holds());
}
