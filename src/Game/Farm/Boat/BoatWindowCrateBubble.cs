namespace Pallmere.Game.Farm;

/// <summary>Shows what one crate still needs.</summary>
public sealed class BoatWindowCrateBubble : Component
{
    [UiRef] public BoatWindowCrateItem[] Items = [];

    /// <summary>Hides the bubble.</summary>
    [UiRef(Own = true)] public SimpleUiAnimation Animation = null!;

    /// <summary>Whether each request was fulfilled when it was last shown.</summary>
    private bool[] _cratesInternalState = [];

    /// <param name="Completed">Whether the request is fulfilled in this crate.</param>
    public readonly record struct BoatWindowCrateItemData(Key Item, int CurrentAmount, int MaxAmount, bool Completed);

    public void ResetInternalState(List<BoatWindowCrateItemData> data)
    {
        _cratesInternalState = [.. data.Select(static item => item.Completed)];
        Items.ShowEach(data, static (item, request) =>
        {
            item.ResetDropAnimation();
            item.SceneObject.ActiveSelf = !request.Completed;
        });
    }

    /// <summary>Shows the requests. One that was just fulfilled drops into the crate.</summary>
    public void SetData(List<BoatWindowCrateItemData> data)
    {
        foreach (var (i, request) in data.Index())
        {
            Items[i].SetData(request.Item, request.CurrentAmount, request.MaxAmount);
            if (request.Completed && !_cratesInternalState[i])
                Items[i].PlayDropAnimation();

            _cratesInternalState[i] = request.Completed;
        }
    }

    public void PlayHideAnimation() => Animation.Play(backwards: false);
}
