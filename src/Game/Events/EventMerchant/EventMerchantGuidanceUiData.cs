namespace Pallmere.Game.Events;

/// <param name="ParentViewType">The screen under the popup.</param>
/// <param name="OpenEventScreen">Called when the player leaves for an event's screen.</param>
public sealed record EventMerchantGuidanceUiData(UiViewType ParentViewType, Action? OpenEventScreen) : IUiData;
