namespace Pallmere.Game.Diagnostics;

/// <summary>The screens that are tracked. Their names are sent, so they must not be changed.</summary>
public enum ScreenType
{
    FriendReferralScreen = 0,
    FriendReferralReminderScreen = 1,
    SweetshopScreen = 2,
    FriendshipScreen = 3,
    SettingsScreen = 4,
    SaleScreen = 5,
    EndlessSaleScreen = 6,
    MainHud = 7,
    CashShop = 8,
}

/// <summary>The reason why a screen has opened by itself. The names are sent, so they must not be changed.</summary>
public enum ScreenTransitionCondition
{
    Low_Energy_Offer_Cooldown_Ready = 0,
    Enter_Home_Stage = 1,
    Close_Standard_Cash_Shop = 2,
    Login = 3,
    Unknown = 4,
}

/// <param name="Source">The name of a <see cref="ScreenType"/> or a <see cref="ScreenTransitionCondition"/>.</param>
public readonly record struct ScreenOpenEvent(string Source, string ScreenName, TrackingEventScope TrackingScope, string? SaleName = null)
    : IMessage;

public readonly record struct ScreenCloseEvent(string ScreenName, TrackingEventScope TrackingScope, string? SaleName = null) : IMessage;
