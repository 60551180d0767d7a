namespace Pallmere.Game.Goods;

/// <summary>Tells the HUD of the merge board's energy.</summary>
public interface IMergeTwoEnergyViewService : IEnergyViewService;
