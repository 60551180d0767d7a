/*
 * Exposes the anchor and button that EventMerchantGuidanceView fills for an entry.
 */
namespace Pallmere.Game.Events;

public sealed class EventMerchantGuidanceEventEntryView : Component
{
    [UiRef] public SceneObject EventHudAnchor = null!;
    [UiRef] public Button GuidanceButton = null!;
}
