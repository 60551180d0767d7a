namespace Pallmere.Game.Goods;

/// <summary>Tells the HUD of the rifts' energy.</summary>
public interface IRiftEnergyViewService : IEnergyViewService;
