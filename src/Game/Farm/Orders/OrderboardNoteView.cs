/*
 * Draws one note of the world board from the state and category passed to SetData, which stores
 * both and then sets the mesh and the visible parts.
 */
namespace Pallmere.Game.Farm;

public sealed class OrderboardNoteView : Component
{
    public enum NoteState
    {
        /// <summary>
        /// Also the value of State before the first SetData, as it is the enum's default.
        /// </summary>
        Locked = 0,
        Unlocked = 1,
        Fulfilled = 2,
        Pending = 3,
    }

    public required MeshRenderer NoteImage { get; init; }
    public required SceneObject Checkmark { get; init; }
    public required SceneObject Timer { get; init; }
    public required Mesh OrderRegular { get; init; }
    public required Mesh OrderRare { get; init; }
    public required Mesh OrderFriendship { get; init; }
    public required Mesh OrderVideoAd { get; init; }

    public NoteState State { get; private set; }

    public OrderCategory Category { get; private set; }

    public void SetData(NoteState state, OrderCategory category)
    {
        State = state;
        Category = category;
        UpdateNote();
    }

    private void UpdateNote()
    {
        // A category without a mesh of its own keeps the mesh that the note already has.
        NoteImage.Mesh = Category switch
        {
            OrderCategory.Regular => OrderRegular,
            OrderCategory.Rare => OrderRare,
            OrderCategory.Friendship => OrderFriendship,
            OrderCategory.VideoAd => OrderVideoAd,
            _ => NoteImage.Mesh,
        };
        // Fulfilled shows the note and the checkmark, Pending only the timer, and Locked none of
        // the three. A number outside the enum is logged and leaves the visible parts as they
        // were, though the mesh has already been set.
        if (Enum.IsDefined(State))
            EnableImages(State is NoteState.Unlocked or NoteState.Fulfilled, State == NoteState.Fulfilled, State == NoteState.Pending);
        else
            PallmereCoreLogger.Error($"{State} is not supported yet");
    }

    private void EnableImages(bool showNote, bool showCheckmark, bool showTimer)
    {
        NoteImage.SceneObject.ActiveSelf = showNote;
        Checkmark.ActiveSelf = showCheckmark;
        Timer.ActiveSelf = showTimer;
    }
}
