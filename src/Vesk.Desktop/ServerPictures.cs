using Vesk.Content.People;
using Vesk.Contract;
using Vesk.Server;

namespace Vesk.Desktop;

/// <summary>Draws pictures that the server hands out.</summary>
sealed class ServerPictures : IPictures
{
    public byte[]? Portrait(AvatarValue avatar, int width, int height) => Portraits.BustPng(avatar, width, height);

    public byte[]? Banner(string name) => LeagueBanners.Png(name);
}
