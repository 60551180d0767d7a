namespace Pallmere.Game.Goods;

/// <summary>Tells the HUD when energy has grown back.</summary>
public interface IEnergyViewService : IBaseService;
