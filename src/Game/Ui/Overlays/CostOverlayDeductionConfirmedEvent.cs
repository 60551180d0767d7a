namespace Pallmere.Game.Ui;

/// <summary>The player agreed to pay what an object's bubble asks for.</summary>
public readonly record struct CostOverlayDeductionConfirmedEvent(EntityId EntityId) : IMessage;
