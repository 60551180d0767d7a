/*
 * Keeps an accessory on the chest or head bone of a character. Initialize looks the bone up once,
 * and LateUpdate then copies its position and rotation.
 */
namespace Pallmere.Game.Player;

public enum AttachmentSlot
{
    Chest,
    Head,
}

/// <summary>An accessory of a body part. It follows a bone of the character.</summary>
public sealed class CustomizationAttachment : Component, ILateUpdate
{
    private CharacterCustomizationView? _characterCustomizationView;
    private Transform? _transformToFollow;

    public AttachmentSlot SlotToAttachTo { get; init; }

    public void Initialize(CharacterCustomizationView view)
    {
        _characterCustomizationView = view;
        _transformToFollow = GetAttachmentSlotTransform(SlotToAttachTo);
        // Places the accessory at once, so that it isn't seen at its old place before the next
        // update.
        LateUpdate();
    }

    public Transform? GetAttachmentSlotTransform(AttachmentSlot slot) => slot switch
    {
        AttachmentSlot.Chest => _characterCustomizationView?.ChestBone,
        AttachmentSlot.Head => _characterCustomizationView?.HeadBone,
        _ => null,
    };

    public void LateUpdate()
    {
        // Without a bone the accessory stays where it is.
        if (_transformToFollow != null)
            Transform.Set(_transformToFollow.Position, _transformToFollow.Rotation);
    }
}
