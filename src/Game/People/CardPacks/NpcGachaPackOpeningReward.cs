/*
 * Turns a card from its hidden side to its face and shows how the shard moves the character
 * towards the next level. SetData prepares the card, and Reveal, called by a click or by the
 * screen, turns it once. Revealing lowers the shared count of hidden shards, so each card shows
 * the progress as of its own turn. The bar jumps to the value before this card, and an animation
 * event later moves it to the value after it.
 */
namespace Pallmere.Game.People;

/// <summary>Shows one shard as a card that lies face down until the player turns it.</summary>
[NeedsAnimationEvent(nameof(StartProgressBarAnimation))]
public sealed class NpcGachaPackOpeningReward : CharacterWidget, IAnimationListener
{
    private const string IsDealt = "IsDealt";
    private const string ShowTrigger = "show";
    private const string RevealTrigger = "reveal";
    private const string RevealEpicTrigger = "reveal epic";
    private const string RevealLegendaryTrigger = "reveal legendary";

    [Install] public IAudioService AudioService = null!;

    [UiRef] public Button RevealButton = null!;
    [UiRef] public SceneObject Face = null!;
    [UiRef] public NpcGachaShardView ShardView = null!;
    [UiRef] public LocalizedMeshText NameText = null!;
    [UiRef] public SceneObject ShardText = null!;
    [UiRef] public ProgressBarSizeDeltaView ProgressBar = null!;
    [UiRef] public SceneObject ProgressBarGlow = null!;
    [UiRef] public Animator Animator = null!;

    /// <summary>The sounds for each rarity, from common to legendary.</summary>
    public AudioContainer[] RevealSounds = [];

    private Dictionary<Key, int> _remainingRewards = null!;
    private Action<NpcGachaPackOpeningReward>? _cardRevealed;
    private Key _shardType;
    private Key _npcType;
    private int _amount;
    /// <summary>
    /// Set by Reveal and read when the animation event arrives.
    /// </summary>
    private float _progressBarTarget;

    public bool IsRevealed => Face.ActiveSelf;

    /// <param name="remainingRewards">The shards on cards that haven't been turned yet. All cards of a pack share this dictionary.</param>
    public void SetData(Key shardType, int amount, Dictionary<Key, int> remainingRewards, Action<NpcGachaPackOpeningReward> cardRevealed)
    {
        _shardType = shardType;
        _amount = amount;
        _remainingRewards = remainingRewards;
        _cardRevealed = cardRevealed;
        _npcType = Player.NpcGachaInfo.GetNpcForShardType(shardType);

        // At the maximum level shards have no further use for the character, so the card shows
        // film with its name and picture instead.
        var picture = Player.NpcGachaNpcInfo.IsNpcMaxLevel(_npcType) ? Key.NpcGachaFilm : _npcType;
        // The portrait is left out here, because the next line sets the picture, which may be
        // film.
        ShardView.SetData(_npcType, setPortrait: false);
        ShardView.NpcImage.ZoneType = picture;
        NameText.Key = UiLoca.LocaName(picture);
        ShardText.ActiveSelf = picture == _npcType;
    }

    public void TriggerShowAnimation()
    {
        // A card that the player turned before its turn to appear must not start the show
        // animation over its reveal.
        if (!IsRevealed)
            Play(ShowTrigger);
    }

    public void Reveal()
    {
        // A click and a delayed call from the screen can both reach the same card. The second one
        // must not lower the count or report again.
        if (IsRevealed)
            return;

        Face.ActiveSelf = true;
        RevealButton.SceneObject.ActiveSelf = false;
        // The count is lowered first, so this card isn't among those that follow. With 3 hidden
        // shards of this type, the first card passes 2.
        SetProgressBar(followAmount: --_remainingRewards[_shardType]);
        Play(Player.NpcGachaInfo.GetNpcRarity(_npcType) switch
        {
            Key.NpcGachaEpic => RevealEpicTrigger,
            Key.NpcGachaLegendary => RevealLegendaryTrigger,
            _ => RevealTrigger,
        });
        // A rarity beyond the end of the list gives no sound rather than an exception.
        AudioService.PlayAudio(RevealSounds.ElementAtOrDefault(Player.RarityOf(_npcType)), 0, AudioChannel.Effects);
        // Comes last, so the screen sees a card that is already revealed and counted.
        _cardRevealed?.Invoke(this);
    }

    /// <summary>
    /// Doesn't look at the event, so any animation event starts the bar.
    /// </summary>
    public void OnAnimationEvent(AnimationEvent moment) => StartProgressBarAnimation();

    protected override void OnCreated()
    {
        RevealButton.Clicked.Add(Reveal);
        // A click on a card that lies open goes on, as anywhere else.
        Face.Add(new CanvasGroup { BlocksRaycasts = false });
    }

    private void StartProgressBarAnimation() => ProgressBar.SetPercentage(_progressBarTarget);

    private void Play(string trigger)
    {
        Animator.SetBool(IsDealt, true);
        Animator.SetTrigger(trigger);
    }

    /// <param name="followAmount">The number of these shards that are still on other cards. The player's account already contains the whole
    /// pack.</param>
    private void SetProgressBar(int followAmount)
    {
        var (held, needed) = Player.ShardsOf(_npcType, Player.NpcGachaNpcInfo.GetNpcLevel(_npcType));
        // With 12 held, 20 needed and 2 still on other cards, current is 10. For a card of 1 shard
        // the bar starts at 9/20 = 0.45, moves to 10/20 = 0.5, and the text is "10/20".
        var current = held - followAmount;

        ProgressBar.SetPercentageInstantly((float)(current - _amount) / needed ?? 0);
        // Without a next level, needed is null: both bar values fall back to 0, the glow stays
        // off, and the text shows how much film one shard gives.
        ProgressBar.SetText(needed != null ? $"{current}/{needed}" : $"{Player.NpcGachaInfo.GetShardToFilmConversion(_npcType, 1).Value}");
        _progressBarTarget = (float)current / needed ?? 0;
        ProgressBarGlow.ActiveSelf = current >= needed;
    }
}
