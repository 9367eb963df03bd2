/*
 * Opens the dining car's invitation and puts the picture of the chosen kitchen on it. Bind finds
 * the image, and OnShow fills it after the base class has done its part. The complete popup and
 * the tips are just registered here.
 */
#include "events/ladders/dining_car/DiningCarPopups.h"

#include "engine/ui/Image.h"
#include "events/ladders/dining_car/DiningCarDataManager.h"
#include "events/ladders/dining_car/ZQ_DiningCarFightManager.h"

REGISTER_DIALOG(DiningCarPopup);
REGISTER_DIALOG(DiningCarCompletePopup);
REGISTER_DIALOG(DiningCarActivityTips);

DiningCarPopup::DiningCarPopup() : VoyagePopup(TheDiningCar()) {}
PopupDataConfig* DiningCarPopup::SampleRow() { return TheDiningCar().Row(); }
Task<> DiningCarPopup::Show(Action<> completeCallback)
{
    co_await Open<DiningCarPopup>(DiningCarDataManager::RowName, completeCallback);
}

void DiningCarPopup::Bind(Binder& b)
{
    VoyagePopup::Bind(b);
    b.Node("Bg/icon", _iconImage);
}

void DiningCarPopup::OnShow()
{
    VoyagePopup::OnShow();
    // World 2 and kitchen 3 load 2_3.png. Both numbers are 0 while no kitchen is open.
    SetSprite(_iconImage, Format("Assets/Duviriz/Act_DiningCar/map/Sprites/kitchen_icon/{0}_{1}.png",
                                 DiningCarKitchen().FightWorld(), DiningCarKitchen().FightKitchen()));
}
