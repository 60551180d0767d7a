/*
 * Shows a generated portrait of one friend and an animated highlight. SetData waits for the
 * texture service, turns the result into a sprite and plays the appear animation. The sprite is
 * destroyed when another replaces it or when this component is destroyed.
 */
namespace Pallmere.Game.Ui;

/// <summary>The portrait of one friend. It owns its picture.</summary>
public sealed class AvatarBubbleView : Component
{
    private static readonly int BubbleState = Animator.HashOf("BubbleState");

    [UiRef(Own = true)] public Button Button = null!;
    [UiRef] public Image PlayerPortrait = null!;

    [Install] private readonly ITextureGenerationService _textureGenerationService = null!;
    [UiRef] private readonly SimpleUiAnimation _appearAnimation = null!;
    [UiRef(Own = true)] private readonly Animator _animator = null!;

    public void SetHighlightState(bool highlighted) => _animator.SetInteger(BubbleState, highlighted ? 1 : 0);

    public async void SetData(FriendReferralInfo data)
    {
        var portrait = await _textureGenerationService.CapturePlayerPortraitWithCustomization(
            data.PlayerCustomization, Key.GlobalRankingPlayerPortraits);
        // The component may be destroyed during the wait, and its image mustn't be used after
        // that.
        if (!this.IsAlive())
            return;
        // The old sprite has to go before the assignment, which drops the reference to it.
        TextureUtils.DestroySprite(PlayerPortrait.Sprite);
        PlayerPortrait.Sprite = RenderTextureUtils.ToSprite(portrait);
        _appearAnimation.Play(backwards: false);
    }

    protected override void OnDestroyed() => TextureUtils.DestroySprite(PlayerPortrait.Sprite);
}
