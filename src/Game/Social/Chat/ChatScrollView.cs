/*
 * Keeps the messages of one tab sorted in a SortedList and mirrors each insertion into a culled
 * list layouter, which asks an Element for a view when it needs one. Messages come in through
 * SetMessages or HandleMessage, and both end in Insert, which drops those of the other tab and
 * duplicates. Views come from one pool per prefab and go back there on release. New messages may
 * set a flag that makes LateUpdate scroll to the newest one over the following frames.
 */
using Game.Utils;

namespace Pallmere.Game.Social;

/// <summary>Lists the messages of one tab, with the newest at the top. Only visible messages have a view.</summary>
public sealed class ChatScrollView : Component, ILateUpdate
{
    private const int FewMessages = 5;
    private const float ScrollUpFactor = 0.9f;
    private const float ScrollUpSpeed = 50;

    [Install] public IInfoService InfoService = null!;

    [UiRef] public DynamicCulledListLayouter List = null!;
    [UiRef] public Template IncomingMessagePrefab = null!;
    [UiRef] public Template OutgoingMessagePrefab = null!;
    [UiRef] public Template ServerMessagePrefab = null!;
    [UiRef] public SceneObject EmptyHint = null!;

    /// <summary>Whether the tab shows contributions to rankings, and nothing else.</summary>
    public bool IsMessagesTab;

    private readonly SortedList<ChatMessageData, Element> _chatMessageDataList = new(ChatMessageData.Order);
    private readonly Dictionary<Template, SimplePool<ChatMessageView>> _pools = [];
    private bool _isScrollingUp;

    public ContextMenuView ContextMenu { get; set; } = null!;

    /// <summary>The messages, beginning with the oldest.</summary>
    public IList<ChatMessageData> Messages => _chatMessageDataList.Keys;

    /// <summary>
    /// A value of 1 is the end with the newest message. If there is hardly anything to scroll, the
    /// position counts as 1, so such a list is treated as showing the newest.
    /// </summary>
    private float Position
    {
        get => List.View.Range.Y < 1 ? 1 : List.View.NormalizedPosition.Y;
        set => List.View.NormalizedPosition = new Vector2(0, value);
    }

    public void SetMessages(IEnumerable<BaseChatMessage> chatMessages)
    {
        foreach (var message in chatMessages)
            Insert(message);
        _isScrollingUp = true;
    }

    public void HandleMessage(BaseChatMessage chatMessage)
    {
        // This has to be found out before Insert changes the count and the layout. The test for
        // few messages comes first, so the index is at least 3 when the layouter is asked.
        var watchesNewest = Position >= 0.9999f && (Messages.Count < FewMessages || List.IsIndexInsideActiveRange(Messages.Count - 2));
        if (Insert(chatMessage) is { } added)
            _isScrollingUp |= watchesNewest || added.MessageSender == ChatMessageSender.CurrentPlayer;
    }

    public void ClearData()
    {
        List.ClearList();
        _chatMessageDataList.Clear();
        EmptyHint.ActiveSelf = true;
    }

    /// <summary>
    /// The flag survives until the layouter reports an update, the top is reached or the player
    /// drags the list. With a delta of 0.02 a step is 50 * 0.02 * 0.9^0.02, about 0.998, so even a
    /// long list needs only a few frames.
    /// </summary>
    public void LateUpdate()
    {
        if (!_isScrollingUp || !List.ImmediateUpdate())
            return;
        _isScrollingUp = Position < 0.9999f && !List.View.IsDragged;
        if (_isScrollingUp)
            Position = Math.Min(1, Position + ScrollUpSpeed * Time.Delta * MathF.Pow(ScrollUpFactor, Time.Delta));
    }

    /// <returns>Null if the message belongs to the other tab or is already in the list.</returns>
    private ChatMessageData? Insert(BaseChatMessage message)
    {
        if (GuildChatService.IsGuildMessage(message) != IsMessagesTab)
            return null;
        var data = ChatMessageData.Of(message, InfoService.Server.PlayerInfo.PlayerId);
        var element = new Element(this, data);
        // Two messages that compare as equal under ChatMessageData.Order count as the same one.
        // This lets SetMessages be called repeatedly with the whole store without doubling rows.
        if (!_chatMessageDataList.TryAdd(data, element))
            return null;
        List.InsertListElement(_chatMessageDataList.IndexOfKey(data), element);
        EmptyHint.ActiveSelf = false;
        return data;
    }

    /// <summary>
    /// Spawn and Despawn both find their pool through this choice, so IsMessagesTab must not change
    /// while rows are in use. Otherwise a server message's row would go back to a different pool.
    /// </summary>
    private SimplePool<ChatMessageView> PoolOf(ChatMessageSender sender)
    {
        var prefab = sender switch
        {
            ChatMessageSender.CurrentPlayer => OutgoingMessagePrefab,
            ChatMessageSender.Server when !IsMessagesTab => ServerMessagePrefab,
            _ => IncomingMessagePrefab,
        };
        if (!_pools.TryGetValue(prefab, out var pool))
            _pools[prefab] = pool = new(() => prefab.Instantiate(List.SceneObject).Get<ChatMessageView>()!);
        return pool;
    }

    private void OnMessageClicked(ChatMessageView view)
    {
        if (view.MessageData is { MessageSender: not ChatMessageSender.Server } message)
            ContextMenu.ShowForMessage(message.MessageUuid, message.MessageText, (Rectangle)view.Transform);
    }

    private sealed class Element(ChatScrollView owner, ChatMessageData message) : IDynamicListElement
    {
        public Rectangle AcquireElement()
        {
            var view = owner.PoolOf(message.MessageSender).Spawn();
            view.SetData(message, owner.OnMessageClicked);
            return (Rectangle)view.Transform;
        }

        public void ReleaseElement(Rectangle instance)
        {
            instance.SceneObject.ActiveSelf = false;
            owner.PoolOf(message.MessageSender).Despawn(instance.SceneObject.Get<ChatMessageView>()!);
        }

        public Vector2 GetSizeEstimate() => new(600, 300);
    }
}
