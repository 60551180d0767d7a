namespace Pallmere.Game.Story;

/// <summary>Plays the upgrades of progression buildings.</summary>
public interface IVisualProgressionUpgradeService : IBaseService;
