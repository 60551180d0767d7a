/*
 * Met while the element's toggle is on; a missing element or toggle counts as unmet.
 */
namespace Pallmere.Game.Story;

[Spare]
public sealed class ToggleIsCurrentlyActiveCondition(UiReferenceKey reference) : StateCondition(game =>
    game.UiReferenceService.GetUiReference(reference)?.GetInChildren<Toggle>(includeInactive: true) is { IsOn: true });
