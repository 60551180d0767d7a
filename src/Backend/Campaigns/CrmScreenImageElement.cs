/*
 * Shows the component's loaded picture, or clears the sprite if there is none.
 */
using Pallmere.Engine.Canvas.Pictures;

namespace Pallmere.Backend.Campaigns;

public sealed class CrmScreenImageElement : CRMScreenElementBase
{
    public void LoadData(ImageComponentVO data) => Get<Image>()!.Sprite = data.LoadedImage?.Image;
}
