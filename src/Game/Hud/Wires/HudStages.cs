namespace Pallmere.Game.Hud;

/// <summary>Sets of stage types. Each type is the bit with its number.</summary>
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

    /// <summary>Stages that the player visits for a while and that have no story.</summary>
    Events = TimedStage | MazeEvent | MultiStageEvent | Rift | RiftTreasure,
    Away = Exploration | Events,
    Played = Home | Away,
    All = ~0,
}
