/*
 * Holds the icon and text that NpcGachaFeaturedPackPopupView fills for one boost.
 */
namespace Pallmere.Game.People;

public sealed class BoostIconWithText : Component
{
    [UiRef] public Image BoostIcon = null!;
    [UiRef] public LocalizedMeshText BoostTargetText = null!;
}
