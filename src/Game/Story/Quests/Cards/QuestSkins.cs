/*
 * Keeps one pool of cards for each quest skin and hands cards out and back. Init must run before
 * the first card is requested, because it builds the pools, including the Default one that GetPool
 * falls back to. Each card is entered in a lookup with the skin it was made for, and Despawn uses
 * that entry to find the right pool. Discard takes a card out of the lookup and destroys it.
 */
using Game.Utils;
using static Modules.ZoneSimulation.Config.Quests.ZoneQuestSkin;
using EventType = Pallmere.Game.Events.SeasonalEventService.EventType;

namespace Pallmere.Game.Story;

/// <summary>Creates cards that match the event of their quest, and reuses returned ones.</summary>
public sealed class QuestSkins : Component
{
    [UiRef] public Template DefaultCard = null!;
    [UiRef] public Template RiftMissionCard = null!;

    [Install] private readonly ISeasonalEventService _seasonalEventService = null!;

    private readonly Dictionary<ZoneQuestSkin, ThemedPool> _pools = [];
    private readonly Dictionary<QuestOverviewItem, ZoneQuestSkin> _skinLookup = [];

    /// <summary>Sets the parent of the cards. If an event has a new template, its cards are created again.</summary>
    public void Init(SceneObject questOverviewItemContainer)
    {
        foreach (var skin in Enum.GetValues<ZoneQuestSkin>())
        {
            // Several skins can share DefaultCard, but each still gets its own pool.
            var template = GetTemplate(skin) ?? DefaultCard;
            // An unchanged template keeps its pool and cards, so calling Init again only rebuilds
            // skins whose template differs.
            if (_pools.TryGetValue(skin, out var old) && old.Template == template)
                continue;
            // On the first call old is null, and there is nothing to discard.
            old?.Pool.Destroy(Discard);
            _pools[skin] =
                new ThemedPool(template, new SimplePool<QuestOverviewItem>(() => Make(template, skin, questOverviewItemContainer)));
        }
    }

    public QuestOverviewItem GetQuestItem(ZoneQuestSkin skin)
    {
        var card = GetPool(skin).Spawn();
        card.SceneObject.ActiveSelf = true;
        return card;
    }

    public void Despawn(QuestOverviewItem card)
    {
        // The skin comes from the lookup, not from the request. A card that GetPool took from the
        // Default pool for an unknown skin therefore goes back to the Default pool.
        if (_skinLookup.TryGetValue(card, out var skin))
        {
            GetPool(skin).Despawn(card);
            return;
        }

        CoreLogger.Error(PallmereClientLoggerCategory.PallmereClient_Main, $"Could not find skin: {skin} for QuestOverviewItem");
        Discard(card);
    }

    private Template? GetTemplate(ZoneQuestSkin skin) => skin switch
    {
        ChestEvent => CardOf(EventType.ChestEvent, isFinal: false),
        TimedStageEvent or TimedStageEventMain => CardOf(EventType.TimedStageEvent, skin == TimedStageEventMain),
        MazeStageEvent or MazeStageEventMain => CardOf(EventType.MazeEvent, skin == MazeStageEventMain),
        TileStageEvent or TileStageEventMain => CardOf(EventType.TileEvent, skin == TileStageEventMain),
        MultiStageEvent or MultiStageEventSpecial => CardOf(EventType.MultiStageEvent, skin == MultiStageEventSpecial),
        RiftMission => RiftMissionCard,
        _ => null,
    };

    private Template? CardOf(EventType eventType, bool isFinal) => _seasonalEventService.GetQuestOverviewPrefab(eventType, isFinal);

    private SimplePool<QuestOverviewItem> GetPool(ZoneQuestSkin skin)
    {
        if (_pools.TryGetValue(skin, out var themed))
            return themed.Pool;
        CoreLogger.Warning(PallmereClientLoggerCategory.PallmereClient_Main, $"Could not find skin: {skin} for quests");
        return _pools[Default].Pool;
    }

    private QuestOverviewItem Make(Template template, ZoneQuestSkin skin, SceneObject container)
    {
        var card = template.Instantiate(container).Get<QuestOverviewItem>()!;
        // New cards start hidden, and GetQuestItem shows them once they are spawned.
        card.SceneObject.ActiveSelf = false;
        _skinLookup[card] = skin;
        return card;
    }

    private void Discard(QuestOverviewItem card)
    {
        _skinLookup.Remove(card);
        card.SceneObject.Destroy();
    }

    private sealed record ThemedPool(Template Template, SimplePool<QuestOverviewItem> Pool);
}
