/*
 * Lets a screen put a good into a production slot, set the slot's state and ask for it.
 */
namespace Pallmere.Game.Farm;

public interface IProductionSlot
{
    int SlotIndex { get; }

    void SetGoodInSlot(Key recipe);
    void SetState(ProductionScreenView.SlotState state, bool goldenPassUnlocked);
    bool IsEmptyState();
    bool IsWaitingState();
}
