namespace Pallmere.Game.Ui;

/// <summary>Published when the player has agreed to pay the price in an object's bubble.</summary>
public readonly record struct CostOverlayDeductionConfirmedEvent(EntityId EntityId) : IMessage;
