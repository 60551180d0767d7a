namespace Pallmere.Game.Hud;

/// <summary>Sets of stage types: each has the bit of its number.</summary>
[Flags]
public enum HudStages
{
    Home = 1 << ZoneStageType.Buildable,
    Exploration = 1 << ZoneStageType.Exploration,
    TimedStage = 1 << ZoneStageType.TimedStage,
    MazeEvent = 1 << ZoneStageType.MazeEventStage,
    MultiStageEvent = 1 << ZoneStageType.MultiStageEventStage,
    Rift = 1 << ZoneStageType.ProceduralStage,
    RiftTreasure = 1 << ZoneStageType.RiftTreasureStage,
    VisualProgression = 1 << ZoneStageType.VisualProgressionStage,

    /// <summary>Where the player goes for a while and has no story.</summary>
    Events = TimedStage | MazeEvent | MultiStageEvent | Rift | RiftTreasure,
    Away = Exploration | Events,
    Played = Home | Away,
    All = ~0,
}

/// <summary>A row of the table of HUD elements. One without a template is passed over.</summary>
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

    /// <summary>Asked each time the main HUD comes.</summary>
    public HudElement When(Func<bool> condition)
    {
        _conditions.Add(condition);
        return this;
    }

    /// <summary>It belongs to the top of the HUD, which some modes keep.</summary>
    public HudElement AtTop()
    {
        IsTop = true;
        return this;
    }

    public bool IsShownOn(ZoneStageType stage) => _stages.Has(stage) && _conditions.TrueForAll(static holds => holds());
}

public static class HudStagesExtensions
{
    public static bool Has(this HudStages stages, ZoneStageType stage) => ((int)stages & 1 << (int)stage) != 0;
}
