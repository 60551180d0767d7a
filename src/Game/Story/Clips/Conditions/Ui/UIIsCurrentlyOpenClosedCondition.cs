/*
 * Compares whether the window is open now with the wanted state.
 */
namespace Pallmere.Game.Story;

public sealed class UIIsCurrentlyOpenClosedCondition(UiViewType window, bool open)
    : StateCondition(game => game.UiServiceWrapper.IsUiCurrentlyOpen(window) == open);
