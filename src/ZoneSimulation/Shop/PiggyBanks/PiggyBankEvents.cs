namespace Modules.ZoneSimulation.Events;

public readonly record struct PiggyBankShopOfferPurchaseServerConfirmationEvent(string OfferId, ZoneIntData Reward) : IMessage;
public readonly record struct ZoneDiamondPiggyBankActivatedEvent : IMessage;
public readonly record struct ZoneDiamondPiggyBankInvestmentChanged(int NewValue, int Delta) : IMessage;
public readonly record struct ZoneEnergyPiggyBankActivatedEvent : IMessage;
public readonly record struct ZoneEnergyPiggyBankInvestmentChanged(int NewValue, int Delta) : IMessage;
public readonly record struct ZoneRiftEnergyPiggyBankActivatedEvent : IMessage;
public readonly record struct ZoneRiftEnergyPiggyBankInvestmentChanged(int NewValue, int Delta) : IMessage;
