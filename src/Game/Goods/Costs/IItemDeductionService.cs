namespace Pallmere.Game.Goods;

/// <summary>Asks the player to pay, and offers what is missing.</summary>
public interface IItemDeductionService : IBaseService;
