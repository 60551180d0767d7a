namespace Pallmere.Game.Goods;

/// <summary>Shows what working on an object costs.</summary>
public interface IEnergyBubbleService : IBaseService;
